namespace Tormel.Game.Blocks.Levels.Records;

/// <summary>How the present attempt at a level goes.</summary>
public sealed class LevelMetaData
{
    public int Fails { get; set; }

    /// <summary>Seconds played.</summary>
    public float Duration { get; set; }
    public int Retries { get; set; }
    public bool Skipped { get; set; }
    public bool Hint { get; set; }

    public override string ToString() =>
        $"Fails: {Fails}, Retries: {Retries}, Time: {Duration:n2}s, Hint: {Hint}";
}
