/*
 * Offers a choice of three races, one card for each row of a small table of names and cups. The
 * row's index is the difficulty that goes to the service for the goal, the reward and the start.
 * Pressing a card starts its race; the answer below them refuses and tracks the refusal. CupOf
 * reads the same table for other views, such as the race card.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>Invites the player to a race, and asks how long it should be.</summary>
[ViewAsset("DailyRaceStartDifficultiesPopup")]
public sealed class DailyRaceStartDifficultiesPopupView : SimplePopup
{
    /// <summary>
    /// The order matters: the index is the difficulty number, so a moved row would show its name
    /// and cup beside another race's goal and coins. Without a difficulty, CupOf takes index 2,
    /// "cup-gold".
    /// </summary>
    static readonly (string Name, string Cup)[] looks =
    [
        (Localization.KeyDailyRaceDifficultiesDifficulty1, "cup-bronze"),
        (Localization.KeyDailyRaceDifficultiesDifficulty2, "cup-silver"),
        (Localization.KeyDailyRaceDifficultiesDifficulty3, "cup-gold"),
    ];

    /// <summary>What stands for a difficulty everywhere; the best one where there was nothing to choose.</summary>
    internal static string CupOf(int? difficulty) => looks.GetAtIndexClamped(difficulty ?? 2).Cup;

    protected override void Build()
    {
        Figure("mascot", 520);
        Add(
            Heading(
                At(TitleTime, Title(Localization.KeyDailyRaceStartPopupTitle)),
                At(
                    SublineTime,
                    Copy(
                        Localization.Current.DailyRaceDifficultiesDesc(
                            DailyRaceService.NameOfMilestones()
                        )
                    )
                )
            )
        );
        // The cards start at 0.6, 0.7 and 0.8, and the way out follows at 1.2.
        for (var i = 0; i < looks.Length; i++)
            Add(At(0.6f + 0.1f * i, Choice(i), atOnce: true));
        Add(At(1.2f, Answer(Localization.KeyDailyRaceStartPopupCancel, Refuse)));
    }

    static void Refuse()
    {
        DailyRaceService.Refuse();
        Tracking.Instance.TrackDailyRacePopup(accepted: false);
    }

    CardButton Choice(int difficulty)
    {
        var (name, cup) = looks[difficulty];
        // The index is clamped, so a list of goals shorter than the table repeats its last goal
        // instead of failing.
        var goal = DailyRaceService
            .GetDailyRaceDifficultyGoalLevels()
            .GetAtIndexClamped(difficulty);
        var texts = Column(
            CardTitle(name),
            Caption($"{goal} {DailyRaceService.NameOfMilestones(goal)}")
        );
        texts.Across = Align.Start;
        texts.Spacing = 8;
        var card = new CardButton(
            new Picture(cup).Sized(120, 120),
            texts.Growing(),
            Coins(DailyRaceService.GetRewards(difficulty)[0], isGain: true, size: 52)
        );
        // Repeated presses of this card start the race one time; each card has its own wrapper.
        var start = Once(() => DailyRaceService.StartDailyRace(difficulty));
        card.AddClickListener(_ => start());
        return card.Sized(784, 156);
    }
}
