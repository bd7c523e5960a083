namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>
/// Opens challenges to buy: the normal ones as the player gets on with the main track, their twins once they are completed
/// and the list of the twins is open.
/// </summary>
sealed class ChallengeLocksFeature : Feature
{
    readonly GameContext game;

    public ChallengeLocksFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(game.On(GameMatcher.ChallengeState.Added(), KeepClosed));
        Add(
            new Reaction<GameEntity>(
                game,
                Open,
                GameMatcher.LevelComplete.Added(),
                GameMatcher.CompletedLevels.Added(),
                GameMatcher.ChallengeState.Added()
            )
        );
    }

    /// <summary>
    /// Whatever state a twin comes with, it reads as closed while its list is. Nobody hears of that, so what is saved stays.
    /// </summary>
    static void KeepClosed(List<GameEntity> challenges)
    {
        foreach (var challenge in challenges)
            if (
                challenge.challengeLevel.Category is var category
                && !ChallengesService.IsCategoryOpen(category)
            )
                challenge.challengeState.Value = ChallengeState.Unavailable;
    }

    void Open(List<GameEntity> entities)
    {
        if (!game.hasCompletedLevels)
            return;
        var reached = LevelService.GetCompleteNormalLevelCount() + 1;
        foreach (var challenge in ChallengesService.GetChallenges().GetEntities())
            if (
                challenge.challengeState.Value == ChallengeState.Unavailable
                && IsOpen(challenge, reached)
            )
                challenge.ReplaceChallengeState(StateBehindLock(challenge.challengeLevel));
    }

    bool IsOpen(GameEntity challenge, int reached)
    {
        var identity = challenge.challengeLevel;
        if (identity.Category == ChallengeCategory.Normal)
            return challenge.challengeUnlockLevel.Value <= reached;
        return identity.Value >= 0
            && ChallengesService.IsCategoryOpen(identity.Category)
            && game.GetEntityWithChallengeLevel(identity.Value, ChallengeCategory.Normal)
                is { challengeState.Value: ChallengeState.Completed };
    }

    /// <summary>A list may have been closed again by another tuning; then the player finds everything as it was.</summary>
    static ChallengeState StateBehindLock(ChallengeLevelComponent identity)
    {
        var saved = ChallengesService
            .GetChallengeSave(identity.Value)
            ?.GetChallengeState(identity.Category);
        return saved > ChallengeState.Available ? saved.Value : ChallengeState.Available;
    }
}
