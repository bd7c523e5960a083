namespace Tormel.Game.Features.Modes.Framework;

/// <summary>Puts everything back when a mode has ended, after all who react to its end.</summary>
sealed class GameModeCleanUpFeature : Feature
{
    public GameModeCleanUpFeature(Contexts contexts) =>
        Add(
            contexts.gameMode.On(GameModeMatcher.GameModeEnd.Added(), static _ =>
                GameModeManagementService.CleanUpGameMode()
            )
        );
}
