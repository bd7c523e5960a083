using System.Diagnostics;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// How well a picture is drawn: plainly while things move. At rest it gets better in two steps, so that a quick next tap
/// needn't wait for the slow one.
/// </summary>
sealed class Refinement
{
    long lastMove;

    /// <summary>What the picture was last drawn with; null before the first one.</summary>
    public Quality? Drawn { get; private set; }

    public double SecondsAtRest =>
        Drawn == null ? double.PositiveInfinity : Stopwatch.GetElapsedTime(lastMove).TotalSeconds;

    /// <summary>The next picture has nothing to go by.</summary>
    public void Forget() => Drawn = null;

    /// <summary>False when the picture will do.</summary>
    public bool Next(bool hasChanged, Quality moving, Quality atRest)
    {
        if (hasChanged || Drawn == null)
        {
            Drawn = moving;
            lastMove = Stopwatch.GetTimestamp();
            return true;
        }
        var finer = SecondsAtRest switch
        {
            > 1.2 => Quality.Full,
            > 0.25 => atRest,
            _ => Drawn,
        };
        if (finer.Scale <= Drawn.Scale)
            return false;
        Drawn = finer;
        return true;
    }
}
