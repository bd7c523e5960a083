/*
 * Puts a caption and a count over a Bar that shows their share at once; FillUp replays the way
 * there from empty.
 */
namespace Tormel.Game.Base.Ui.Bars;

/// <summary>A name, "3 / 5", and a yellow bar below.</summary>
public sealed class ProgressRow : Column
{
    static readonly Color end = Color.Hex(0xFF9A2E);

    /// <summary>
    /// Kept apart from the bar, whose own value changes while it fills.
    /// </summary>
    readonly float share;
    readonly Bar bar;

    public ProgressRow(string name, int done, int all)
    {
        // The cast avoids whole-number division: 3 of 5 gives 0.6, not 0.
        share = done / (float)all;
        bar = new Bar(share) { From = Tones.Sun, To = static (_, _) => end };
        Across = Align.Stretch;
        Spacing = 12;
        this.Put(
            Kit.Row(
                Kit.Caption(name).Growing(),
                Kit.Text($"{done} / {all}", new(38, FontWeight.Black, Tones.Ink))
            ),
            bar.High(52)
        );
    }

    /// <summary>Fills from nothing to where it stands.</summary>
    public void FillUp(float seconds = 0.6f)
    {
        // Setting Value also stops a fill still running, so a second call starts over from empty.
        bar.Value = 0;
        bar.FillTo(share, seconds);
    }
}
