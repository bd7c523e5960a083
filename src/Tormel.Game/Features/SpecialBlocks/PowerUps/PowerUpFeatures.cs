using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.SpecialBlocks.Bombs;
using Tormel.Game.Features.SpecialBlocks.PowerUps.Buttons;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>What all power-ups share: stock, choice of a block, buttons; and the bomb that is thrown.</summary>
sealed class PowerUpFeatures : Feature
{
    readonly GameContext game;

    public PowerUpFeatures(Contexts contexts)
    {
        game = contexts.game;
        Add(new AtStart(Prepare));
        Add(game.On(GameMatcher.PowerupAmount.Added(), PowerupService.SaveStock));
        TapRules.Add(10, UseOn);
        Add(
            game.On(GameMatcher.StartLevel.Added(), static _ =>
                PowerupService.CancelPowerUpRequest()
            )
        );
        Add(new ThrownBombFeature(contexts));
        Add(new RefreshToolButtonsSystem(contexts));
    }

    static void Prepare()
    {
        PowerupService.LoadStock();
        LevelService.AttemptOver += static _ => PowerupService.CancelPowerUpRequest();
    }

    /// <summary>The tap is for the tool in the player's hand, also where it doesn't fit.</summary>
    bool UseOn(GameEntity block)
    {
        if (!game.hasPlaceablePowerUpRequest)
            return false;
        PowerupService.Tools.OfType<PlacedTool>().First(static tool => tool.IsInHand).UseOn(block);
        // Still in hand: the block doesn't suit it.
        block.isWrongTap = game.hasPlaceablePowerUpRequest;
        if (block is { isWrongTap: true, hasView: true, view.Value: BlockView view })
            view.OnInvalidMove(block, default);
        return true;
    }
}
