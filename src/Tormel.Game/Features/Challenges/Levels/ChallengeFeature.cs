/*
 * Puts the systems of the challenges in their running order and handles their main events itself.
 * The challenges are listed first, then the saves are loaded, and the locks come after. A request
 * to unlock is paid here; a failed or completed level is tracked and changes the state of the
 * current challenge. The saves feature loads early but is added late, behind the handlers whose
 * changes it has to store.
 */
using Tormel.Game.Base.Blockers;
using Tormel.Game.Features.Challenges.Ending;
using Tormel.Game.Features.Challenges.Limits;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.Progression.ChallengeLives;
using static Tormel.Game.Features.Challenges.Levels.ChallengeState;

namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Levels beside the main track, with a limit of moves or time, bought one after another.</summary>
sealed class ChallengeFeature : Feature
{
    readonly GameContext game;

    public ChallengeFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new LifeFeature());
        Add(new AtStart(() => game.Show<ChallengeGameUiView>()));
        Add(new ListChallengesSystem(contexts));
        var saves = new ChallengeSavesFeature(contexts);
        Add(new AtStart(saves.Load));
        Add(new ChallengeLocksFeature(contexts));
        Add(game.On(GameMatcher.ChallengeUnlock.Added(), Unlock));
        Add(new StartChallengeSystem(contexts));
        Add(game.On(GameMatcher.LevelFailed.Added(), Fail));
        Add(game.On(GameMatcher.LevelComplete.Added(), Complete));
        Add(new ChallengeLimitsFeature(contexts));
        // A win is saved in the step in which its coins are.
        Add(saves);
        Add(game.On(GameMatcher.LevelType.Added(), HideMainTrack));
    }

    /// <summary>The player pays for a challenge; with too few coins nothing happens.</summary>
    void Unlock(List<GameEntity> challenges)
    {
        foreach (var challenge in challenges)
        {
            // Only an available challenge can be bought, so a second request for one already
            // unlocked costs nothing.
            if (challenge is not { hasChallengeState: true, challengeState.Value: Available })
                continue;
            // A challenge without costs has the price 0: no coins are taken and no spending is
            // tracked, but the unlock is.
            var price = challenge.hasChallengeCosts ? challenge.challengeCosts.Value : 0;
            var level = challenge.challengeLevel.Value;
            if (price > 0)
            {
                // A failed payment skips just this challenge. If several are asked for in one
                // step, the earlier ones are paid first and the later ones must do with what is
                // left.
                if (
                    !ChallengesService.IsChallengeAffordable(price)
                    || !CurrencyService.TryTakeGoldCurrency(price)
                )
                    continue;
                Tracking.Instance.TrackCurrencySpend(
                    "unlock_challenge",
                    price,
                    CurrencyService.GetGoldCurrencyBalance(),
                    $"challenge_{level}"
                );
            }
            Tracking.Instance.TrackChallengeLevelUnlock(level, price);
            challenge.ReplaceChallengeState(Unlocked);
        }
    }

    void Fail(List<GameEntity> entities)
    {
        if (ChallengesService.Current is not { } challenge)
            return;
        challenge.TrackEnd("fail");
        challenge.Lose();
    }

    void Complete(List<GameEntity> entities)
    {
        if (ChallengesService.Current is not { } challenge)
            return;
        challenge.TrackEnd("complete");
        challenge.ReplaceChallengeState(Completed);
        // Owe also marks the challenge as claimed, which halves later wins: a reward of 100 makes
        // 100 owed at the first win and 50 at the next.
        if (!challenge.isChallengeSaveDisabled)
            ChallengeReward.Owe(challenge);
    }

    void HideMainTrack(List<GameEntity> entities)
    {
        // The feature itself is the key of the block, so Remove takes back what this handler added
        // and leaves the blocks of others alone.
        if (ChallengesService.IsPlaying)
            game.defaultUiBlockers.Add(this);
        else
            game.defaultUiBlockers.Remove(this);
    }
}
