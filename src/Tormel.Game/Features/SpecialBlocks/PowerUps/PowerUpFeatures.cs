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
        Add(game.On(GameMatcher.ClickedBlock.Added(), UseOn));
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

    void UseOn(List<GameEntity> clicked)
    {
        if (!game.hasPlaceablePowerUpRequest)
            return;
        foreach (var tool in PowerupService.Tools)
            if (tool is PlacedTool { IsInHand: true } placed)
            {
                placed.UseOn(clicked[0]);
                return;
            }
    }
}
