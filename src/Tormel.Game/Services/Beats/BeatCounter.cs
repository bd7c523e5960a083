namespace Tormel.Game.Services.Beats;

/// <summary>Raises a beat at a steady pace.</summary>
public sealed record BeatCounter
{
    public float Bpm { get; init; } = 120;
    public BeatType BeatType { get; init; } = BeatType.OnBeat;
    public BeatValue BeatValue { get; init; } = BeatValue.QuarterBeat;
    public int BeatScalar { get; init; } = 1;
    public BeatValue BeatOffset { get; init; }
    public bool NegativeBeatOffset { get; init; }
}
