using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Tinting;

/// <summary>Colours plain blocks when something happens to them.</summary>
sealed class TintSystem(
    Contexts contexts,
    Action<GameEntity> tint,
    params Trigger<GameEntity>[] triggers
) : ReactiveSystem<GameEntity>(contexts.game, triggers)
{
    protected override bool Filter(GameEntity entity) =>
        entity is { isEnabled: true, hasBlockType: true, blockType.Value: BlockType.Fwd1X1 };

    protected override void Execute(List<GameEntity> entities)
    {
        if (!ColorizeBlocksOnTapService.Enabled)
            return;
        foreach (var block in entities)
            tint(block);
    }
}
