using Tormel.Game.Levels.Making;
using Tormel.Game.SpecialBlocks.RotatingBlocks;

namespace Tormel.Game.Levels.Saving;

/// <summary>The blocks that are left of a level in progress, so that a restart of the program goes on there.</summary>
static class LevelStateSaveService
{
    const string Key = "Tormel.LevelStateSave.Level_";

    public static void SaveLevelState(int level, LevelStateSave state) =>
        SafeJson.WriteLater(Key + level, state);

    /// <summary>Nothing, unless it is a state from which the level can be won.</summary>
    public static LevelStateSave? LoadLevelState(int level)
    {
        if (!Host.Current.Store.Has(Key + level))
            return null;
        var fault = "it can't be read";
        if (SafeJson.Read(Key + level, out LevelStateSave? state) && state.RemainingBlocks != null)
        {
            // Blocks that turn may be in each other's way now and leave later.
            var turns = RotateBlocksFeature.HasSome(level);
            if (LevelCheck.FindFault(state.RemainingBlocks, mayWait: turns) is not { } found)
                return state;
            fault = $"{found}";
        }
        Log.Error($"Error loading level {level}: {fault}");
        Reset(level);
        return null;
    }

    public static void Reset(int level) => Host.Current.Store.Delete(Key + level);
}
