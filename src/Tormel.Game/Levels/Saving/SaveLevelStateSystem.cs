using Tormel.Game.Levels.Flow;

namespace Tormel.Game.Levels.Saving;

/// <summary>
/// Writes the noted state at most once a second while the level is played, and in any case before the level makes way for
/// another one or the game ends.
/// </summary>
sealed class SaveLevelStateSystem(Contexts contexts) : IExecuteSystem, ITearDownSystem
{
    const float Interval = 1;

    readonly Group<GameEntity> nextLevels = contexts.game.GetGroup(GameMatcher.StartLevel);
    float sinceSaved = Interval;

    public void Execute()
    {
        if (!IsPending())
            return;
        sinceSaved += Host.Current.Clock.Delta;
        if (sinceSaved >= Interval || nextLevels.Count > 0)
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
                hasCurrentLevelMetaData: true,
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
            contexts.game.currentLevelMetaData.Level,
            contexts.game.levelStateSave.Value
        );
        contexts.game.RemoveLevelStateSave();
    }
}
