namespace Tormel.Game.Features.League.Lists;

/// <summary>
/// The places around the player: the player's line stays in the middle while the others pass below it, except near the end
/// of the list. However long that is, it has only as many lines as can be seen.
/// </summary>
public abstract class ClimbingList<TLine> : Element
    where TLine : RankLine, new()
{
    const float Gap = 12;
    const float Step = RankLine.RowHeight + Gap;

    /// <summary>It reaches a little over the margins of its card, for the line that grows.</summary>
    const float ListWidth = 832;

    /// <summary>Each one that is overtaken sounds higher than the last, up to an octave.</summary>
    const float PitchPerSecond = 0.4f;

    readonly ClimbGain gain = new();
    readonly int half;
    readonly TLine[] rows;
    readonly int[] shown;
    double? begin;

    protected TLine Player { get; } = new();

    protected ClimbingList(int rowCount)
        : base("climb")
    {
        half = (rowCount - 1) / 2;
        Clips = true;
        SizeDelta = new(ListWidth, rowCount * Step + Gap);
        // One more at each end comes in while another goes.
        rows = new TLine[rowCount + 2];
        shown = new int[rows.Length];
        for (var i = 0; i < rows.Length; i++)
            Seat(rows[i] = new());
        Seat(Player);
        this.Put(gain.At(new(1, 0.5f)).PivotAt(1, 0.5f));
    }

    protected abstract int LastPlace { get; }

    /// <param name="rival">Counted from the top, without the player, from 1.</param>
    protected abstract bool Exists(int rival);

    /// <param name="place">Where the rival stands now, with the player among them.</param>
    protected abstract void ShowRival(TLine line, int rival, int place);

    /// <summary>The number that is read at a place.</summary>
    protected virtual int RankAt(int rival, int place) => place;

    /// <param name="place">The player's, which may lie between two.</param>
    protected virtual void Show(float place)
    {
        var passed = (int)MathF.Floor(place);
        var share = place - passed;
        // Below the last one there would be nothing to see.
        var middle = Math.Min(place, LastPlace - half);
        var below = place - middle;
        Player.AnchoredPosition = new(0, -below * Step);
        gain.AnchoredPosition = new(-14, RankLine.RowHeight / 2 + 4 - below * Step);
        var first = (int)MathF.Floor(middle) - half - 1;
        for (var i = 0; i < rows.Length; i++)
        {
            // Each rival keeps its line for as long as it is in sight.
            var rival = first + (i - first).Mod(rows.Length);
            var row = rows[i];
            row.Active = Exists(rival);
            if (!row.Active)
                continue;
            // Whoever is being overtaken passes below the player's line, the others move by one place.
            var offset =
                rival < passed ? rival - place
                : rival > passed ? rival + 1 - place
                : 1 - 2 * share;
            var now = offset < 0 ? rival : rival + 1;
            if (shown[i] != rival)
            {
                shown[i] = rival;
                ShowRival(row, rival, now);
            }
            row.MoveTo(RankAt(rival, now));
            row.AnchoredPosition = new(0, -(offset + below) * Step);
        }
    }

    /// <summary>Somebody is left behind.</summary>
    /// <param name="places">Won since the climb began.</param>
    protected void Pass(int places)
    {
        gain.Show(places);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
        var now = Host.Current.Clock.UnscaledTime;
        begin ??= now;
        Sounds.Play(Sound.Tab, 0.5f, Math.Min(2, 1 + PitchPerSecond * (float)(now - begin)));
    }

    /// <summary>The player has the new place.</summary>
    protected void Arrive(Scope scope)
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        Sounds.Play(Sound.GoalComplete);
        Timeline.In(scope).Then(Tweens.PunchScale(gain, new(0.35f, 0.35f, 0), 0.5f, 4)).Unscaled =
            true;
    }

    void Seat(TLine row)
    {
        this.Put(row);
        row.AnchorMin = new(0, 0.5f);
        row.AnchorMax = new(1, 0.5f);
        row.SizeDelta = new(-2 * 24, RankLine.RowHeight);
    }
}
