using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.MainTrack.Ending;

namespace Tormel.Game.Features.Challenges.Ending;

/// <summary>What the popups of lost challenges have in common: why it was lost, and the ways on.</summary>
public abstract class LostChallengePopup : FailPopup
{
    /// <summary>The level waits for an answer, also for that of the small button in the corner.</summary>
    public override bool NeedsAnswer => true;

    /// <param name="reason">One of <see cref="ChallengeType"/>; nothing for an accident.</param>
    protected void Lost(
        string reason,
        Action end,
        string endText,
        Action? help,
        string helpText,
        AdCallParameters place
    ) =>
        Fail(
            $"Challenge.FailPopup.Title.{(reason == "" ? "Accident" : reason)}",
            Localization.KeyChallengeFailPopupDescription,
            restart: () =>
                AdService.Instance.ShowInterstitial(
                    new AdCallParameters("challenge", "challenge_fail"),
                    _ => end()
                ),
            help,
            helpText,
            place,
            endText
        );

    protected static void PlayAgain()
    {
        ChallengesService.Current?.TrackEnd("retry");
        ChallengeStart.Restart();
    }

    protected static void GoOn() => LevelService.GoOn();

    protected override void GoBack() => RunningChallenge.Leave();

    protected override void Skip() => RunningChallenge.Leave();
}
