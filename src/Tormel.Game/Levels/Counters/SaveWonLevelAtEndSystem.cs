using Tormel.Game.Levels.Flow;

namespace Tormel.Game.Levels.Counters;

/// <summary>
/// Whoever closes the game between a win and the next level goes on with the next level. Only the main track counts:
/// a finished challenge leaves it where it was.
/// </summary>
sealed class SaveWonLevelAtEndSystem(Contexts contexts) : ITearDownSystem
{
    public void TearDown()
    {
        // With the next level already asked for, the win is counted.
        var isCounted = contexts.game.GetGroup(GameMatcher.StartLevel).Count > 0;
        if (isCounted || !contexts.game.isLevelComplete || !LevelService.IsMainTrack)
            return;
        var completed = LevelService.CompletedLevels + 1;
        var next =
            LevelService.HighestLevel < LevelService.LevelCount - 1
                ? LevelService.HighestLevel + 1
                : completed;
        LevelSaves.CompletedLevels.Value = completed;
        LevelSaves.HighestLevel.Value = HighestLevelSystem.Within(next, completed);
    }
}
