using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.PowerUps.Blasts;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.PlacedBomb;

/// <summary>Takes the place of a block and clears everything around it.</summary>
sealed class Bomb()
    : PlacedTool(PowerupType.BombV2, "bomb", "bombV2", Localization.KeyPowerUpBombHint)
{
    public const float FuseSeconds = 0.8f;

    public override ToolRules Rules => ToolRules.Of(Configs.TormelPowerUpBomb);

    public override DateTime? LastUsed
    {
        get => Game.hasLastTimeBombV2WasUsed ? Game.lastTimeBombV2WasUsed.Value : null;
        set => Game.ReplaceLastTimeBombV2WasUsed(value!.Value);
    }

    protected override void Work(GameEntity block)
    {
        // It goes with its block.
        BlockAttachment.Create<BombView>(block);
        var place = BlockService.PlaceOf(block);
        After(FuseSeconds, block, TakeOut);
        LevelService.Later(FuseSeconds, () =>
            Blast.At(place, Configs.TormelPowerUpBomb.ExplosionRadius)
        );
    }
}
