namespace Tormel.Game.Services.Beats;

/// <summary>Raises beats in a pattern that repeats.</summary>
public sealed record PatternCounter
{
    public float Bpm { get; init; } = 120;
    public IReadOnlyList<BeatValue> BeatValues { get; init; } = [];
    public int BeatScalar { get; init; } = 1;
}
