using Tormel.Game.Levels.Flow;

namespace Tormel.Game.Levels.Saving;

/// <summary>Writes the noted state at most once a second while the level is played, and when the game ends.</summary>
sealed class SaveLevelStateSystem(Contexts contexts) : IExecuteSystem, ITearDownSystem
{
    const float Interval = 1;

    float sinceSaved = Interval;

    public void Execute()
    {
        if (!IsPending())
            return;
        sinceSaved += Host.Current.Clock.Delta;
        if (sinceSaved >= Interval)
            Save();
    }

    public void TearDown()
    {
        if (IsPending())
            Save();
    }

    bool IsPending() =>
        contexts.game
            is {
                hasCompletedLevels: true,
                hasLevelStateSave: true,
                hasLevelType: true,
                levelType.Value: LevelService.MainTrack,
                isLevelComplete: false,
                isLevelFailed: false
            };

    void Save()
    {
        sinceSaved = 0;
        LevelStateSaveService.SaveLevelState(
            LevelService.CompletedLevels,
            contexts.game.levelStateSave.Value
        );
        contexts.game.RemoveLevelStateSave();
    }
}
