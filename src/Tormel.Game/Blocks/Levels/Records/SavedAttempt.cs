namespace Tormel.Game.Blocks.Levels.Records;

/// <summary>The attempt at a level as it is saved.</summary>
public sealed class SavedAttempt
{
    public int Level { get; set; }
    public string Type { get; set; } = "";
    public LevelMetaData? Data { get; set; }
}
