/*
 * Lists all racers by place with their progress and the coins for each place. Heading and
 * countdown depend on whether a race is on: they point to its end, or else to the next day. Rows
 * appear one after another, and each bar fills some time after its row.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>How the race stands, and what its first places bring.</summary>
[ViewAsset("DailyRaceDetailPopup")]
public sealed class DailyRaceDetailPopupView : SimplePopup
{
    /// <summary>
    /// Seconds between one row and the next. The first appears at 0.2 and fills at 0.6, the fifth
    /// at 0.72 and 1.12.
    /// </summary>
    const float RowDelay = 0.13f;

    protected override void Build()
    {
        // A result that still waits to be seen counts as on, so the countdown then still refers to
        // the race's end.
        var isOver = !DailyRaceService.IsOn;
        var rewards = DailyRaceService.GetRewards();
        Add(
            Heading(
                Title(
                    isOver ? Localization.KeyDailyRaceOver : Localization.KeyDailyRaceRacePopupTitle
                ),
                Copy(
                    Localization.Current.DailyRaceRacePopupDesc(
                        $"{DailyRaceService.GetGoalLevels()}",
                        DailyRaceService.NameOfMilestones($"{DailyRaceService.GetGoalLevels()}")
                    )
                )
            ),
            Well(
                Caption(
                        isOver
                            ? Localization.KeyDailyRaceNext
                            : Localization.KeyDailyRaceStartPopupTimeLeft
                    )
                    .Growing(),
                new CountdownLabel(
                    isOver ? Host.Current.Clock.NextDay : DailyRaceService.End,
                    UiLabelStyle.SmallNumber
                )
            )
        );
        var rows = new Column { Spacing = 14, Across = Align.Stretch };
        foreach (var racer in DailyRaceService.Standings)
        {
            var place = racer.dailyRaceRank.Value;
            // Places beyond the end of the reward list get 0, which the row shows as no prize.
            var row = new DailyRaceRankBarView(racer, rewards.ElementAtOrDefault(place));
            rows.Put(At(0.2f + RowDelay * place, row));
            At(0.6f + RowDelay * place, row.Fill);
        }
        Add(rows, At(0.6f, MainAnswer(Localization.KeyAnswerGoOn)));
    }
}
