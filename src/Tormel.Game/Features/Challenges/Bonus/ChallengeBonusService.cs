namespace Tormel.Game.Features.Challenges.Bonus;

/// <summary>Help that a player takes for a short break. It is limited for each attempt.</summary>
static class ChallengeBonusService
{
    static GameContext Game => Contexts.sharedInstance.game;

    static int Most => Configs.Tormel.MaxBonusUsagePerChallenge;

    static int Used => Game.hasBonusUsedCount ? Game.bonusUsedCount.Value : 0;

    /// <summary>Below 0 there is no limit; else one more than the limit says is given during the level.</summary>
    public static bool IsOpenInLevel => Most < 0 || Used <= Most;

    public static bool IsOpenAfterFail => Most <= 0 || Used < Most;

    public static void Count() => Game.ReplaceBonusUsedCount(Used + 1);

    public static void AddMoves(int moves) =>
        Game.ReplaceChallengeRemainingMoves(
            moves + (Game.hasChallengeRemainingMoves ? Game.challengeRemainingMoves.Value : 0)
        );

    /// <summary>Nothing of it runs off before the player taps again.</summary>
    public static void AddTime(float seconds)
    {
        Game.ReplaceChallengeRemainingTime(
            seconds + (Game.hasChallengeRemainingTime ? Game.challengeRemainingTime.Value : 0)
        );
        Game.isChallengeTimerStarted = false;
    }
}
