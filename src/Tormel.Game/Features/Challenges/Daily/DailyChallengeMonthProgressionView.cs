using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>The trophy of the month, and the way to its next piece.</summary>
sealed class DailyChallengeMonthProgressionView : Panel
{
    const float Delay = 1;
    const float FillTime = 1;

    /// <summary>Then a new piece is there.</summary>
    public const float GoOnTime = Delay + FillTime;

    readonly DailyChallengeMonthData month;
    readonly DailyChallengeReward trophy;
    readonly MilestoneBar bar;
    readonly UiLabel days = Caption("");

    /// <param name="won">Days of which the player knows already.</param>
    public DailyChallengeMonthProgressionView(DailyChallengeMonthData month, int won, int step)
    {
        this.month = month;
        trophy = new(month.Reward, month.Pieces, step);
        bar = new(month.ProgressOf(won));
        for (var i = 0; i <= month.Pieces; i++)
            bar.Put(
                (i + 1f) / (month.Pieces + 1),
                Text(
                    $"{(i < month.Pieces ? month.RewardSteps[i] : month.Days)}",
                    UiLabelStyle.Small,
                    TextAlign.Center
                ),
                -54
            );
        ShowDays(won);
        Padding = new(28, 14, 64, 14);
        var line = Row(bar.Wide(0).Growing());
        // Its round end reaches out to the left, as far as the text above.
        line.Padding = new(18, 0, 0, 0);
        var way = Column(days, line, Gap(26));
        way.Across = Align.Stretch;
        way.Spacing = 22;
        var row = Row(trophy, way.Growing());
        row.Spacing = 40;
        this.Put(row);
        Across = Align.Stretch;
    }

    /// <summary>Goes on to days and pieces that were won since.</summary>
    public void GoOn(int won, int step, Timeline motion)
    {
        motion.At(Delay, () =>
        {
            bar.FillTo(month.ProgressOf(won), FillTime);
            ShowDays(won);
        });
        trophy.Unlock(step, motion, GoOnTime);
    }

    void ShowDays(int won) =>
        days.LocalizeTextKey = Localization.Current.CalendarDays($"{won}", $"{month.Days}");
}
