/*
 * Presents the challenge that FindNext chose, in a large panel with name, goal, reward and a way
 * in. Texts and button come from ChallengeLook, so they agree with the cards inside a group.
 */
using Tormel.Game.Features.Challenges.Levels;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Choosing;

/// <summary>The violet card between the groups: the challenge to play next, and its button.</summary>
sealed class NextChallenge : Column
{
    public NextChallenge(GameEntity challenge)
    {
        Across = Align.Stretch;
        // Only a Failed challenge gets a heading of its own; the others, locked ones included, are
        // announced as next.
        var state = ChallengeLook.StateOf(challenge);
        this.Put(
            new HeroPanel(
                new Eyebrow(
                    state == ChallengeState.Failed
                        ? Localization.KeyChallengeGroupVariantFailed
                        : Localization.KeyChallengeGroupVariantNext
                ),
                Text(ChallengeLook.NameOf(challenge), UiLabelStyle.HeroTitle),
                Text(ChallengeLook.GoalOf(challenge), UiLabelStyle.Copy),
                ChallengeLook.RewardOf(challenge, 44),
                WayIn(challenge, state)
            )
            {
                Picture = ChallengeLook.PictureOf(challenge),
            }
        );
    }

    static Element WayIn(GameEntity challenge, ChallengeState state)
    {
        // ButtonFor must not be asked for an unavailable challenge, which gets its reason instead,
        // as high as the button would be.
        if (state != ChallengeState.Unavailable)
            return ChallengeLook.ButtonFor(challenge, 52, isMain: true).Sized(500, 124);
        var reason = Row(
            Icon("lock", 48),
            Text(ChallengeLook.ReasonOf(challenge), UiLabelStyle.Copy)
        );
        return reason.High(124);
    }
}
