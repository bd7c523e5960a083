using System.Diagnostics.CodeAnalysis;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Memory;

namespace Tormel.Game.Features.MainTrack;

/// <summary>Challenges: the same blocks with another rule for losing.</summary>
public sealed partial class CustomLevelProvider : IChallengeLevelProvider
{
    /// <summary>The challenge of the day has no number of its own.</summary>
    public const int DailyChallenge = -3;

    const string WithMoves = "Challenges/TormelChallenge_";
    const string WithTime = "TimedChallenges/TimedTormelChallenge_";
    const string FromMemory = "MemoryChallenges/MemoryTormelChallenge_";

    static int MemoryChallengeCount =>
        Configs.Tormel.MemoryReuseTimedChallenges
            ? Math.Min(
                Configs.Tormel.MemoryLevelBlockCounts.Length,
                Configs.Tormel.MemoryReusedLevelOffset + Configs.Tormel.ChallengeLevelTimes.Length
            )
            : Configs.Tormel.MemoryLevelBlockCounts.Length;

    public void InitializeChallenge(GameEntity entity, int level)
    {
        var category = entity.challengeLevel.Category;
        if (category == ChallengeCategory.Hard)
        {
            Log.Error(
                "we ain't doing hard challenges yet (you were maybe looking for timed challenges instead)"
            );
            entity.isDestroyed = true;
            return;
        }
        if (category != ChallengeCategory.Normal)
            throw new ArgumentOutOfRangeException(nameof(entity), category, null);
        var (moves, times) = (
            Configs.Tormel.ChallengeLevelMoves,
            Configs.Tormel.ChallengeLevelTimes
        );
        if (level < moves.Length)
        {
            entity.ReplaceChallengeType(ChallengeType.Moves);
            entity.ReplaceChallengeMoves(moves[level]);
        }
        else
            entity.isDestroyed = true;
        if (level < times.Length)
            Beside(entity, level, ChallengeCategory.Timed, ChallengeType.Time)
                .AddChallengeTime(times[level]);
        if (level < MemoryChallengeCount)
            Beside(entity, level, ChallengeCategory.Memory, ChallengeType.Memory);
    }

    /// <summary>The challenge of another category that opens, costs and pays the same.</summary>
    GameEntity Beside(GameEntity challenge, int level, int category, string type)
    {
        var other = Game.CreateEntity();
        other.AddChallengeLevel(level, category);
        other.AddChallengeType(type);
        other.AddChallengeUnlockLevel(challenge.challengeUnlockLevel.Value);
        other.AddChallengeCosts(challenge.challengeCosts.Value);
        other.AddChallengeReward(challenge.challengeReward.Value);
        return other;
    }

    public void CreateChallenge(int level)
    {
        var category = ChallengesService.PlayChosen();
        if (level == DailyChallenge)
            Build(Game.currentDailyChallengeLevel.Level.Blocks);
        else if (category == ChallengeCategory.Event)
            Build([]);
        else if (GetChallengeBlocks(level, category) is { } blocks)
        {
            Game.isLevelReused = category == ChallengeCategory.Memory && IsMemoryReused(level);
            BlockFactory.CreateLevel(
                Contexts,
                blocks,
                category == ChallengeCategory.Memory
                    ? ViewAssets.NameOf<MemoryBlockView>()
                    : BlockFactory.DefaultAsset
            );
        }
        else
            Log.Warn($"unable to load level from ressource {PathOf(level, category)}");
    }

    /// <summary>The pile of a challenge: its level, or the first blocks of it.</summary>
    public static BlockData[]? GetChallengeBlocks(int level, int category)
    {
        var blocks = LevelLibrary.Load(PathOf(level, category))?.Blocks;
        return
            blocks != null
            && category == ChallengeCategory.Normal
            && ChallengesService.IsShortenedChallenge(level, out var share)
            ? blocks[..(int)MathF.Round(share * blocks.Length)]
            : blocks;
    }

    /// <summary>The challenge that a main-track level opens, if there is one.</summary>
    public bool CheckChallengeUnlockForLevel(
        int level,
        [NotNullWhen(true)] out GameEntity? unlockedChallenge
    )
    {
        unlockedChallenge = Game.GetGroup(challenges)
            .FirstOrDefault(challenge => challenge.challengeUnlockLevel.Value == level);
        return unlockedChallenge != null;
    }

    static readonly Matcher<GameEntity> challenges = GameMatcher.AllOf(
        GameMatcher.ChallengeLevel,
        GameMatcher.ChallengeUnlockLevel
    );

    static string PathOf(int level, int category) =>
        category switch
        {
            ChallengeCategory.Timed => $"{WithTime}{level + 1}",
            ChallengeCategory.Memory when IsMemoryReused(level) =>
                $"{WithTime}{level - Configs.Tormel.MemoryReusedLevelOffset + 1}",
            ChallengeCategory.Memory => $"{FromMemory}{level + 1}",
            _ => $"{WithMoves}{level + 1}",
        };

    static bool IsMemoryReused(int level)
    {
        var config = Configs.Tormel;
        var reused = level - config.MemoryReusedLevelOffset;
        return config.MemoryReuseTimedChallenges
            && reused >= 0
            && reused + 1 < config.ChallengeLevelTimes.Length;
    }
}
