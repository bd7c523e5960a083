/*
 * Builds the popup that offers one challenge, from the category and level index on its linked
 * entity. The category chooses the texts and the name for tracking. Either answer is tracked, and
 * playing also starts the challenge.
 */
using Tormel.Game.Features.Challenges.Choosing;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;

namespace Tormel.Game.Features.Challenges.Offers;

/// <summary>A challenge has opened: play it now, or not. The first try is free.</summary>
public sealed class ChallengeOfferPopup : SimplePopup
{
    protected override void Build()
    {
        // The component is read without a check, so it must be on the entity before this runs;
        // ChallengeOfferPopupService adds it right after opening.
        var (category, level) = (
            LinkedEntity.challengeOfferPopup.Category,
            LinkedEntity.challengeOfferPopup.LevelIndex
        );
        // Any category but the two named gets the normal wording, so a new one needs its own case.
        var (kind, title, text) = category switch
        {
            ChallengeCategory.Timed => (
                "timed",
                Localization.KeyChallengeOfferTimedTitle,
                Localization.KeyChallengeOfferTimedText
            ),
            ChallengeCategory.Memory => (
                "memory",
                Localization.KeyChallengeOfferMemoryTitle,
                Localization.KeyChallengeOfferMemoryText
            ),
            _ => (
                "normal",
                Localization.KeyChallengeOfferNormalTitle,
                Localization.KeyChallengeOfferNormalText
            ),
        };
        // Neither answer has to save the offer: ChallengeOfferPopupFeature does that as soon as
        // the popup's component is added.
        Add(
            new Picture(ChallengeLook.PictureOf(level, category)).Sized(440, 440),
            Kit.Heading(Kit.Title(title), Kit.Copy(text)),
            MainAnswer(Localization.KeyAnswerPlay, () =>
            {
                Track(kind, "play");
                ChallengeStart.Play(level, category);
            }),
            Answer(Localization.KeyAnswerNotNow, () => Track(kind, "skip"))
        );
    }

    static void Track(string kind, string result) =>
        Tracking.Instance.Track(
            "popup_flow",
            ("flow_name", "challenge_unlock"),
            ("result", result),
            ("details", kind)
        );
}
