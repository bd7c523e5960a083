/*
 * Offers a race without a choice of difficulty, so the service gets null for it throughout. A
 * config switch picks the main button: one starts the race at once, the other shows a rewarded
 * video first and starts the race from its callback. The lower answer refuses the race.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>Invites the player to a race with one goal for everybody.</summary>
[ViewAsset("DailyRaceStartPopup")]
public sealed class DailyRaceStartPopupView : SimplePopup
{
    protected override void Build()
    {
        var config = Configs.DailyRace;
        Figure("cup-gold", 460);
        Add(
            Heading(
                At(TitleTime, Title(Localization.KeyDailyRaceStartPopupTitle)),
                At(
                    SublineTime,
                    Copy(
                        Localization.Current.DailyRaceStartPopupDesc(
                            $"{config.DailyRaceMilestoneGoal}",
                            DailyRaceService.NameOfMilestones($"{config.DailyRaceMilestoneGoal}")
                        )
                    )
                )
            ),
            Pop(0.6f, Coins(DailyRaceService.GetRewards(difficulty: null)[0], isGain: true)),
            At(0.7f, config.EnableDailyRaceEntryRv ? ButtonBehindBreak() : FreeButton()),
            At(1.2f, Answer(Localization.KeyDailyRaceStartPopupCancel, DailyRaceService.Refuse))
        );
    }

    /// <summary>
    /// Needs no Close of its own, unlike the callback of the video below.
    /// </summary>
    UiButton FreeButton() =>
        MainAnswer(Localization.KeyDailyRaceStartPopupOkButton, static () =>
            DailyRaceService.StartDailyRace(difficulty: null)
        );

    /// <summary>Whoever cuts the break short has still paid for the race.</summary>
    UiButton ButtonBehindBreak() =>
        BreakButton(Localization.KeyDailyRaceStartPopupRvOkButton, button =>
        {
            // Locked before the video is asked for, so a second press can't ask for another. The
            // last callback unlocks it, and the player can try again.
            button.IsInteractive = false;
            AdService.Instance.ShowRewardedVideo(
                new AdCallParameters("daily_race", "daily_race_start"),
                _ =>
                {
                    // The callback's argument is ignored, so the race starts whatever it says. The
                    // popup closes only after that.
                    DailyRaceService.StartDailyRace(difficulty: null);
                    Close();
                },
                () => button.IsInteractive = true
            );
        });
}
