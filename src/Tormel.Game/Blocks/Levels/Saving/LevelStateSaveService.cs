using Tormel.Game.Blocks.Levels.Solving;

namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>The blocks that are left of a level in progress, so that a restart of the program goes on there.</summary>
static class LevelStateSaveService
{
    const string Key = "Tormel.LevelStateSave.Level_";

    public static void SaveLevelState(int level, LevelStateSave state) =>
        SafeJson.WriteLater(Key + level, state);

    /// <summary>Nothing, unless it is a state from which the level can be won.</summary>
    /// <param name="mayWait">A block that can't leave now may still do so later.</param>
    public static LevelStateSave? LoadLevelState(int level, bool mayWait)
    {
        if (!Host.Current.Store.Has(Key + level))
            return null;
        var fault = "it can't be read";
        if (SafeJson.Read(Key + level, out LevelStateSave? state) && state.RemainingBlocks != null)
        {
            if (LevelCheck.FindFault(state.RemainingBlocks, mayWait) is not { } found)
                return state;
            fault = $"{found}";
        }
        Log.Error($"Error loading level {level}: {fault}");
        Reset(level);
        return null;
    }

    public static void Reset(int level) => Host.Current.Store.Delete(Key + level);
}
