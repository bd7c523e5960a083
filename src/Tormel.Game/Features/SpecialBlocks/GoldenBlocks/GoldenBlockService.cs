/*
 * Decides when a block turns golden, picks it and draws its coins. ChooseFrequency sets at level
 * start how many blocks must be cleared, and Count adds those that leave to a saved counter. When
 * the counter reaches the frequency and CanSpawn agrees, SpawnGoldenBlock converts a block and
 * resets the counter. The frequency, the counter and the current model live in unique components
 * of the game context, which GoldenBlockFeature fills at the start.
 */
using System.Diagnostics.CodeAnalysis;
using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.SpecialBlocks.CoinMultiplier;

namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

/// <summary>When a block turns golden, which one, and what is in it.</summary>
public static partial class GoldenBlockService
{
    static readonly BitsLook sparks = new(
        new("bit"),
        Count: 10,
        Speed: 3.5f,
        Colors: [Color.Hex(0xFFDB5E), Color.Hex(0xFFF7D6)]
    );

    static readonly SurfaceSign star = new("icon:star-plain", Color.White, 0.64f);

    static GameContext Game => Contexts.sharedInstance.game;

    static IGoldenBlockConfig Config => Configs.GoldenBlock;

    /// <summary>Cleared blocks count towards the next one.</summary>
    public static bool GoldenBlockEnabled =>
        Game is { hasLevelType: true, hasCurrentLevelMaximumNumberOfBlocks: true }
        && Unlocks.Reached(Config.LevelToUnlockGoldenBlock)
        && Game.currentLevelMaximumNumberOfBlocks.Value
            >= Config.MinimumNumberOfBlocksPerLevelToEnableGoldenBlock
        && IsOnAtThisLevel;

    /// <summary>
    /// One matching kind of level with its own switch on is enough.
    /// </summary>
    static bool IsOnAtThisLevel =>
        LevelService.IsMainTrack && Config.GoldenBlockNormalLevelEnabled
        || IsDailyChallenge && Config.GoldenBlockDailyChallengesEnabled
        || IsChallenge && Config.GoldenBlockChallengesEnabled
        || EndlessService.IsEndlessModeActive(Contexts.sharedInstance)
            && Config.GoldenBlockEndlessEnabled
        || GameModeManagementService.IsActive("Contagious")
            && Config.GoldenBlockContagiousModeEnabled;

    static bool IsDailyChallenge =>
        LevelService.CurrentLevelType == LevelService.Challenge
        && Game.currentLevelMetaData.Level == CustomLevelProvider.DailyChallenge;

    static bool IsChallenge =>
        LevelService.CurrentLevelType == LevelService.Challenge
        && Game.currentLevelMetaData.Level >= 0;

    /// <summary>
    /// Asked only when the counter is full; GoldenBlockEnabled decides whether blocks are counted
    /// at all. The main track switch applies here to every kind of level. There must be at least
    /// two blocks with a direction, since the golden one loses its own, and the total must lie
    /// above the minimum: with 10 in the config, 11 blocks are needed.
    /// </summary>
    static bool CanSpawn =>
        Config.GoldenBlockNormalLevelEnabled
        && Unlocks.Reached(Config.LevelToUnlockGoldenBlock)
        && BlockService.BlockGroup.Count(static block => block.hasMoveDirection) > 1
        && (
            !Config.GoldenBlockInLevelCapEnabled
            || BlockService.GetGoldenLookingBlocks(Contexts.sharedInstance)
                < Config.GoldenBlockInLevelCap
        )
        && !Game.hasNextMemoryStep
        && BlockService.BlockGroup.Count > Config.MinBlockCountToSpawnGoldenBlock;

    /// <summary>A block has left: now and then that turns another one golden.</summary>
    internal static void Count(int left)
    {
        if (!GoldenBlockEnabled)
            return;
        // Several blocks can leave at once, so the count may jump past the frequency: 19 and 3
        // more make 22, which is enough for 20.
        var count = Game.interactiveCoinMultiplierRemovedBlocksCounter.Value + left;
        Game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(count);
        // If no block can turn golden now, the count stays, and the next block that leaves tries
        // again.
        if (count >= Game.goldenBlockCurrentFrequency.Frequency && CanSpawn)
            SpawnGoldenBlock();
    }

    /// <param name="blockToReplace">A block that the player sees, if none is given.</param>
    public static void SpawnGoldenBlock(GameEntity? blockToReplace = null)
    {
        // Giving up before the counter is reset means that the next cleared block makes a new
        // attempt.
        if ((blockToReplace ?? GetBlockToReplace()) is not { } block)
            return;
        // Blocks with a direction are counted as regular ones elsewhere, and a golden block must
        // not be among them.
        if (block.hasMoveDirection)
            block.RemoveMoveDirection();
        block.ReplaceBlockVolume([.. BlockType.GoldenBlock1x1.GetLocalVolume()]);
        block.ReplaceBlockType(BlockType.GoldenBlock1x1);
        // The flag comes after volume and type, so whoever reacts to it finds a finished golden
        // block.
        block.isGoldenBlock = true;
        Game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(0);
        // While the level is still fading in, the block changes without sound or sparks.
        if (Game.isAllFadeInComplete && block is { hasView: true, view.Value: BlockView view })
            Appear(view);
    }

    /// <summary>Near the end it is one that holds another back, so that the player needn't look for it.</summary>
    public static GameEntity? GetBlockToReplace()
    {
        // Below the threshold a blocking block is tried first; if there is none, the search for a
        // visible one follows as usual.
        var regular = BlockService.BlockGroup.Count(static block => block.hasMoveDirection);
        return
            regular < Config.SmartGoldenBlockReplacementThreshold
            && TryGetBlockingBlockToReplace(out var blocking)
            ? blocking
            : BlockService.FindBlockToReplace(
                Config.InitialPrecisionToFindGoldenBlockCandidate,
                Config.MaxAttemptsToFindGoldenBlockCandidate
            );
    }

    /// <summary>
    /// Looks at what stands in the way of blocks that have a direction and aren't held by a rule.
    /// The first one that may be replaced and could itself move out is taken.
    /// </summary>
    public static bool TryGetBlockingBlockToReplace([NotNullWhen(true)] out GameEntity? found)
    {
        found = BlockService
            .BlockGroup.Where(static block =>
                block is { hasMoveDirection: true, isMovingBlocked: false }
            )
            .SelectMany(static block => BlockService.GetBlockingBlocksList(block))
            .FirstOrDefault(static block =>
                BlockService.IsBlockReplaceable(block) && BlockService.CanMoveOut(block)
            );
        return found != null;
    }

    /// <summary>
    /// The table says it for the first attempt at a new level. Whoever begins again waits longer, else coins could be made
    /// without end.
    /// </summary>
    internal static void ChooseFrequency()
    {
        // Missing level data counts as a repeated attempt, too.
        var isFirst =
            LevelService.IsMainTrack
            && LevelService.IsNewWork
            && Game.currentLevelMetaData.Data is { Fails: 0, Retries: 0 };
        var number = LevelService.CurrentLevel + 1;
        // The table counts from 1, so level 11 looks for entry 12. If a level is listed twice the
        // later entry wins, and one that isn't listed gets the general number.
        var entry = isFirst ? ReadTable().LastOrDefault(entry => entry.Level == number) : null;
        Game.ReplaceGoldenBlockCurrentFrequency(
            entry?.NumberOfMoves ?? Config.NumberOfMovedBlocksToSpawnGoldenBlock
        );
    }

    /// <summary>Coins of one golden block.</summary>
    public static int CalculateCurrencyReward() =>
        RandomService.Game.Int(
            Config.MinCoinsGoldenBlock,
            Math.Max(Config.MinCoinsGoldenBlock, Config.MaxCoinsGoldenBlock)
        );

    /// <summary>
    /// Until a current model has been set, the default from the config is used.
    /// </summary>
    public static ModelAsset GetGoldenBlockModel() =>
        new(
            Game.hasGoldenBlockCurrentModel
                ? Game.goldenBlockCurrentModel.Value
                : Config.GoldenBlockDefaultModel
        )
        {
            HasOwnColors = true,
            Sign = star,
        };

    public static void TrackGoldenBlocksCollected(int count) =>
        Tracking.Instance.Track(
            "golden_blocks_collected",
            ("blocks_count", count),
            ("progression", CoinMultiplierTracking.Progression.Name),
            ("level", Game.hasCurrentLevelMetaData ? Game.currentLevelMetaData.Level : 0),
            ("level_id", LevelService.CurrentLevel)
        );

    /// <summary>It can't be missed: it shakes, and gold flies off it.</summary>
    static void Appear(BlockView view)
    {
        Sounds.Play(Sound.Coin);
        Bits.Burst(sparks, view.Node.Position, Color.White);
        Timeline
            .In(LevelService.Scope)
            .Then(Tweens.ShakeRotation(view.Visuals.Node, 1.5f, new(15)));
    }

    /// <summary>
    /// The text may arrive with its quotes escaped, as \"Level\", so they are turned into plain
    /// ones before parsing. Unreadable text or a missing list gives an empty table, and with it the
    /// general frequency.
    /// </summary>
    static FrequencyEntry[] ReadTable() =>
        SafeJson.TryParse(
            Config.GoldenBlockExplicitFrequency.Replace("\\\"", "\""),
            out FrequencyTable? table
        )
            ? table.FrequencyPerLevel ?? []
            : [];

    sealed record FrequencyTable(FrequencyEntry[]? FrequencyPerLevel);

    /// <param name="Level">Counted from 1.</param>
    sealed record FrequencyEntry(int Level, int NumberOfMoves);
}
