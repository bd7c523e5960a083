using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Blocks.Levels.Flow;

public static partial class LevelService
{
    /// <summary>Number of first levels that never return.</summary>
    public static int RemovedLowerLevels =>
        (int)(Configs.Level.RemovedLowerLevels * (float)LevelCount);

    public static int RepeatingLevelCount => LevelCount - RemovedLowerLevels;

    /// <summary>As <see cref="RemovedLowerLevels"/>, but the level set has the last word.</summary>
    public static int CustomRemovedLowerLevels =>
        GetCurrentLevelSet() is { ShuffleFrom: > 0 } set ? set.ShuffleFrom : RemovedLowerLevels;

    public static int CustomRepeatingLevelCount => LevelCount - CustomRemovedLowerLevels;

    public static ILevelSet GetCurrentLevelSet() => GetCurrentLevelSet(out _);

    public static ILevelSet GetCurrentLevelSet(out int index)
    {
        index = Configs.Tormel.ActiveLevelSet;
        return GetLevelSet(index);
    }

    public static ILevelSet GetLevelSet(int index)
    {
        var sets = Configs.Tormel.LevelSets;
        if (index >= 0 && index < sets.Length)
            return sets[index];
        Log.Warn(
            $"no level set with index {index} assigned, reverting to default set with index 0"
        );
        return sets[0];
    }
}
