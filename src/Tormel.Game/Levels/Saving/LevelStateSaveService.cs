using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Levels.Saving;

/// <summary>The blocks that are left of a level in progress, so that a restart of the program goes on there.</summary>
static class LevelStateSaveService
{
    const string Key = "Tormel.LevelStateSave.Level_";

    public static void SaveLevelState(int level, LevelStateSave state) =>
        SafeJson.Write(Key + level, state);

    /// <summary>Nothing, unless it is a state that can be played on.</summary>
    public static LevelStateSave? LoadLevelState(int level)
    {
        if (!Host.Current.Store.Has(Key + level))
            return null;
        if (SafeJson.Read(Key + level, out LevelStateSave? state) && IsPlayable(state))
            return state;
        Log.Error($"Error loading level {level}: its saved blocks make no sense");
        Reset(level);
        return null;
    }

    public static void Reset(int level) => Host.Current.Store.Delete(Key + level);

    static bool IsPlayable(LevelStateSave state) =>
        state.RemainingBlocks is { Length: > 0 } blocks
        && blocks.All(static block =>
            Enum.IsDefined(block.BlockType) && block.BlockType != BlockType.Custom
        )
        && blocks.Select(static block => block.Position).Distinct().Count() == blocks.Length;
}
