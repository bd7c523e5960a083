/*
 * Feeds the two lists of ChallengeOfferPopupService and registers the opener that shows its next
 * offer. A challenge that becomes available is saved as unlocked, which makes it a candidate for
 * Next. Once it is offered or completed, it is saved as offered and drops out.
 */
using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Offers;

/// <summary>Offers a challenge between two levels.</summary>
sealed class ChallengeOfferPopupFeature : Feature
{
    public ChallengeOfferPopupFeature(Contexts contexts)
    {
        // Read once, on construction. While it is off, nothing is noted either, so challenges that
        // open meanwhile don't enter the list.
        if (!Configs.ChallengeOfferPopup.Enabled)
            return;
        var game = contexts.game;
        Add(new AtStart(AddOpener));
        Add(game.On(GameMatcher.ChallengeState.Added(), NoteOpened));
        Add(game.On(GameMatcher.ChallengeOfferPopup.Added(), NoteOffered));
        Add(game.On(GameMatcher.LevelComplete.Added(), NoteCompleted));
    }

    static void AddOpener() =>
        LevelOpeners.Add(
            order: 60,
            canOpen: static () => ChallengeOfferPopupService.Next != null,
            open: ChallengeOfferPopupService.TryShowOfferPopup
        );

    static void NoteOpened(List<GameEntity> challenges)
    {
        // The same state may be written more than once; the service skips a pair that it has
        // already saved.
        foreach (var challenge in challenges)
            if (challenge.challengeState.Value == ChallengeState.Available)
                ChallengeOfferPopupService.SaveUnlockedChallenge(
                    challenge.challengeLevel.Category,
                    challenge.challengeLevel.Value
                );
    }

    /// <summary>Also a refused offer is never made again.</summary>
    static void NoteOffered(List<GameEntity> popups)
    {
        foreach (var popup in popups)
            ChallengeOfferPopupService.SaveOfferedChallenge(
                popup.challengeOfferPopup.Category,
                popup.challengeOfferPopup.LevelIndex
            );
    }

    static void NoteCompleted(List<GameEntity> entities)
    {
        // Whoever has completed a challenge needs no offer for it, however it was started.
        // Categories that the service doesn't offer are ignored there.
        if (ChallengesService.IsPlaying)
            ChallengeOfferPopupService.SaveOfferedChallenge(
                ChallengesService.CurrentCategory,
                LevelService.CurrentLevel
            );
    }
}
