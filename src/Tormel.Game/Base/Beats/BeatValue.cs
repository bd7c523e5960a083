namespace Tormel.Game.Base.Beats;

/// <summary>The length of a note.</summary>
public enum BeatValue
{
    None,
    SixteenthBeat,
    SixteenthDottedBeat,
    EighthBeat,
    EighthDottedBeat,
    QuarterBeat,
    QuarterDottedBeat,
    HalfBeat,
    HalfDottedBeat,
    WholeBeat,
    WholeDottedBeat,
}
