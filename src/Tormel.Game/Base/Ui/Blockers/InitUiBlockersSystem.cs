/*
 * Starts the three blocker sets empty, since the views read Value.Count and need a set there.
 */
namespace Tormel.Game.Base.Ui.Blockers;

public sealed class InitUiBlockersSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.app.ReplaceSplashScreenBlockers([]);
        contexts.game.ReplaceGameUiBlockers([]);
        contexts.game.ReplaceDefaultGameUiBlockers([]);
    }
}
