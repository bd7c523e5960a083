namespace Tormel.Game.Levels.Counters;

/// <summary>What the game remembers of the main track.</summary>
public static class LevelSaves
{
    public static readonly Saved<int> CompletedLevels = new("Tormel.CompletedLevels", 0);
    public static readonly Saved<int> HighestLevel = new("Tormel.HighestLevel", 0);
    public static readonly Saved<int> TotalLevels = new("Tormel.Level.TotalLevels", 0);
    public static readonly Saved<int> Starts = new("Tormel.TotalLevelStart", 0);
    public static readonly Saved<int> StartsFirstSession = new(
        "Tormel.TotalLevelStartsFirstSession",
        0
    );
    public static readonly Saved<int> Completes = new("Tormel.TotalLevelCompletes", 0);
    public static readonly Saved<int> CompletesFirstSession = new(
        "Tormel.TotalLevelCompletesFirstSession",
        0
    );
    public static readonly Saved<int> Retries = new("Tormel.TotalLevelRetries", 0);

    /// <summary>JSON of the level being played and how the attempt goes.</summary>
    public const string MetaDataKey = "Tormel.Level.Normal.MetaData";

    /// <summary>1 for each level of the track that was won.</summary>
    public static readonly PerLevel<int> IsComplete = new("Tormel.LevelComplete_");
    public const string HighestCompletedLevelKey = "Tormel.HighestCompletedLevel";
}
