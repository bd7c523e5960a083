namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>What the game remembers of the main track.</summary>
public static class LevelSaves
{
    public const string CompletedLevelsKey = "Tormel.CompletedLevels";
    public const string HighestLevelKey = "Tormel.HighestLevel";

    /// <summary>JSON of the level being played and how the attempt goes.</summary>
    public const string MetaDataKey = "Tormel.Level.Normal.MetaData";

    /// <summary>1 for each level of the track that was won.</summary>
    public static readonly PerLevel<int> IsComplete = new("Tormel.LevelComplete_");
    public const string HighestCompletedLevelKey = "Tormel.HighestCompletedLevel";
}
