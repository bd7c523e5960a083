namespace Tormel.Game.Levels.Saving;

/// <summary>
/// Writes the noted state at most once a second while the level is played, and in any case before the game ends.
/// </summary>
sealed class SaveLevelStateSystem(Contexts contexts) : IExecuteSystem, ITearDownSystem
{
    const float Interval = 1;

    float sinceSaved = Interval;

    public void Execute()
    {
        sinceSaved += Host.Current.Clock.Delta;
        if (!contexts.game.hasLevelStateSave || sinceSaved < Interval)
            return;
        sinceSaved = 0;
        LevelStateNotes.Write();
    }

    public void TearDown() => LevelStateNotes.Write();
}
