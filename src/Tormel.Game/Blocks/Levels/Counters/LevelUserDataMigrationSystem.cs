using System.Globalization;

namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>
/// Stands before whatever reads the saved game: brings saves of the first versions to today's keys, and one that lacks the number
/// of won levels goes on behind the last level that is marked as won.
/// </summary>
sealed class LevelUserDataMigrationSystem(Contexts contexts) : IInitializeSystem
{
    static IStore Store => Host.Current.Store;

    public void Initialize()
    {
        SavedKeys.RenameInt("Game.CompletedLevels", LevelSaves.CompletedLevelsKey);
        SavedKeys.RenameInt("Game.HighestLevel", LevelSaves.HighestLevelKey);
        var completed = Store.GetInt(LevelSaves.CompletedLevelsKey, -1);
        if (completed < 0)
        {
            completed = FindLastWon() + 1;
            Store.SetInt(LevelSaves.CompletedLevelsKey, completed);
        }
        contexts.game.ReplaceCurrentLevel(completed);
    }

    static int FindLastWon()
    {
        var prefix = LevelSaves.IsComplete.KeyPrefix;
        var last = -1;
        foreach (var key in Store.Keys)
            if (
                key.StartsWith(prefix, StringComparison.Ordinal)
                && int.TryParse(
                    key.AsSpan(prefix.Length),
                    CultureInfo.InvariantCulture,
                    out var level
                )
                && Store.GetInt(key) == 1
            )
                last = Math.Max(last, level);
        return last;
    }
}
