namespace Tormel.Game.Features.Progression.Rank;

/// <summary>How many blocks a rank takes, by level.</summary>
public sealed class BlocksNeededToLevelUpSets
{
    public BlocksNeededToLevelUpSet[] Sets { get; set; } = [];

    /// <summary>Reads the sets from JSON text, in which quotes may stand behind a backslash. Null when there are none.</summary>
    public static BlocksNeededToLevelUpSets? Read(string text)
    {
        if (text == "")
        {
            Log.Warn("There are no sets of blocks needed for a rank");
            return null;
        }
        if (
            SafeJson.TryParse<BlocksNeededToLevelUpSets>(text.Replace("\\\"", "\""), out var read)
            && read.Sets is { Length: > 0 } sets
        )
        {
            read.Sets = [.. sets.OrderBy(static set => set.LevelThreshold)];
            return read;
        }
        Log.Warn($"Json {text} deserialization error: ");
        Log.Warn("Error parsing number of blocks needed to level up sets, using default values");
        return null;
    }

    /// <summary>Each set counts for the levels below its threshold, the last one also for all beyond.</summary>
    /// <param name="level">Counted from 0.</param>
    public int For(int level) =>
        (Array.Find(Sets, set => set.LevelThreshold - 1 > level) ?? Sets[^1]).BlocksNeeded;
}

public sealed record BlocksNeededToLevelUpSet(int LevelThreshold, int BlocksNeeded);
