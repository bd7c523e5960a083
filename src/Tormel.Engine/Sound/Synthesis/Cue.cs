namespace Tormel.Engine.Sound.Synthesis;

/// <summary>The recipe of one sound: what is played on which instruments.</summary>
public sealed record Cue
{
    /// <summary>Peaks stand at -6 dB; this makes a sound softer than others, in decibels.</summary>
    public float Level { get; set; }

    /// <summary>How much of a small room is heard, from 0 to 1.</summary>
    public float Room { get; set; }

    /// <summary>Notes to which the whole sound is moved in turn, one step for each time it is played in a row.</summary>
    public string Scale { get; set; } = "";
    public IReadOnlyList<Layer> Layers { get; set; } = [];
}

/// <summary>One line of notes on one instrument.</summary>
public sealed record Layer
{
    public string On { get; set; } = "";

    /// <summary>
    /// Notes or frequencies, one a step: "C5 E5 G5". "." rests, "C5+G5" sounds together, "520>390" glides, "C5:2" lasts
    /// twice as long.
    /// </summary>
    public IReadOnlyList<string> Play { get; set; } = [];

    /// <summary>Seconds from step to step.</summary>
    public float Every { get; set; }

    /// <summary>Seconds before the first step.</summary>
    public float At { get; set; }

    /// <summary>Decibels over the other layers.</summary>
    public float Level { get; set; }
}
