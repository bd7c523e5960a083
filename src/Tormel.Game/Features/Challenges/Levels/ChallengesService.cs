namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>How the player's challenges stand, and which one is played.</summary>
public static class ChallengesService
{
    static readonly Matcher<GameEntity> listed = GameMatcher.AllOf(
        GameMatcher.ChallengeState,
        GameMatcher.ChallengeCosts
    );

    static int? played;

    static ChallengesService() => Statics.OnReset(static () => played = null);

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The player is in a challenge of whatever kind, that of the day included.</summary>
    public static bool IsPlaying =>
        Game.hasLevelType && Game.levelType.Value == LevelService.Challenge;

    /// <summary>The list of the challenge being played, whatever the player looks at meanwhile; else that one.</summary>
    public static int CurrentCategory => IsPlaying ? played ?? ChosenCategory : ChosenCategory;

    /// <summary>The list that the player looks at, and from which the next challenge begins.</summary>
    public static int ChosenCategory =>
        Game.hasCurrentChallengeCategory
            ? Game.currentChallengeCategory.Value
            : ChallengeCategory.Normal;

    /// <summary>A challenge of the chosen list begins.</summary>
    internal static int PlayChosen() => (played = ChosenCategory).Value;

    /// <summary>The challenge being played; nothing in any other level.</summary>
    public static GameEntity? Current =>
        IsPlaying && Game.hasCurrentLevel
            ? Game.GetEntityWithChallengeLevel(LevelService.CurrentLevel, CurrentCategory)
            : null;

    /// <summary>What the challenge being played can be lost by: one of <see cref="ChallengeType"/>.</summary>
    public static string CurrentType =>
        Current is { hasChallengeType: true } challenge ? challenge.challengeType.Value : "";

    public static Group<GameEntity> GetChallenges() => Game.GetGroup(listed);

    /// <summary>All challenges of a list, in the order in which they open.</summary>
    public static GameEntity[] GetChallenges(int category) =>
        [
            .. Game.GetGroup(GameMatcher.ChallengeUnlockLevel)
                .Where(challenge => challenge.challengeLevel.Category == category)
                .OrderBy(static challenge => challenge.challengeUnlockLevel.Value),
        ];

    public static bool IsChallengeAffordable(int challengeCost) =>
        CurrencyService.GetGoldCurrencyBalance() >= challengeCost;

    public static int GetCompletedNormalChallengesCount() =>
        GetChallenges()
            .Count(static challenge =>
                challenge.challengeLevel.Category == ChallengeCategory.Normal
                && challenge.challengeState.Value == ChallengeState.Completed
            );

    /// <summary>So many normal challenges have to be completed before a list opens.</summary>
    public static int GetUnlockCount(int category) =>
        category switch
        {
            ChallengeCategory.Hard => Configs.Challenge.HardChallengeUnlockLevel,
            ChallengeCategory.Timed => Configs.Tormel.TimedChallengeUnlockLevel,
            ChallengeCategory.Memory => Configs.Tormel.MemoryChallengesUnlockLevel,
            _ => 0,
        };

    public static bool IsCategoryOpen(int category) =>
        GetUnlockCount(category) is var needed
        && (needed <= 0 || GetCompletedNormalChallengesCount() >= needed);

    /// <summary>The first challenges are shorter than their levels, each a little less than the one before.</summary>
    /// <param name="shortenFactor">The share of the blocks that is left.</param>
    public static bool IsShortenedChallenge(int challengeIndex, out float shortenFactor)
    {
        var config = Configs.Tormel;
        shortenFactor = 1;
        if (challengeIndex >= config.ShortChallengesCount)
            return false;
        var removed =
            config.ShortChallengeRemovedBlocksPercentage
            * (1 - challengeIndex / (float)config.ShortChallengesCount);
        if (removed is < 1 or > 99)
            return false;
        shortenFactor = 1 - removed / 100;
        return true;
    }

    /// <summary>The moves that a challenge allows. One that was cut short has fewer.</summary>
    public static int GetMoves(GameEntity challenge)
    {
        var moves = challenge.challengeMoves.Value;
        return IsShortenedChallenge(challenge.challengeLevel.Value, out var share)
            ? (int)MathF.Ceiling(moves * share)
            : moves;
    }

    public static string GetChallengeSaveDataPath(int level) =>
        FormattableString.Invariant($"Tormel.C.{level}");

    /// <summary>What is saved of the challenges with this number; nothing of that of the day.</summary>
    public static PlayerChallengeSave? GetChallengeSave(int level) =>
        SafeJson.Read(GetChallengeSaveDataPath(level), out PlayerChallengeSave? save) ? save : null;

    public static void SaveChallengeData(PlayerChallengeSave save, int level) =>
        SafeJson.Write(GetChallengeSaveDataPath(level), save);
}
