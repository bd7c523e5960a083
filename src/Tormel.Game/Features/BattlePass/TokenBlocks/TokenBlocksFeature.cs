/*
 * Turns blocks into token blocks at intervals and hands out what they hold. Count lowers the saved
 * countdown on the pass for each block moved out; that change triggers Spawn, which converts a
 * block and restarts the countdown. A tap goes through Collect to BlockService, whose collected
 * flag triggers Reward. Reward draws the amounts, opens TokenBlockPopup and records them as owed
 * until the popup pays.
 */
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.BattlePass.Season;
using Tormel.Game.Features.BattlePass.Tokens;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

namespace Tormel.Game.Features.BattlePass.TokenBlocks;

/// <summary>
/// While a season is on, every so many cleared blocks of the main track one more turns into a token of the season. A tap collects
/// it.
/// </summary>
sealed class TokenBlocksFeature : Feature
{
    /// <summary>
    /// Token blocks made so far, under a key of season and calendar day, so a new day starts again
    /// from zero.
    /// </summary>
    static readonly PerName<int> blocksOfDay = new("");

    readonly Contexts contexts;

    public TokenBlocksFeature(Contexts contexts)
    {
        this.contexts = contexts;
        var game = contexts.game;
        Add(new AtStart(() => SpecialModels.Add(BlockType.TokenBlock1x1, FindModel)));
        Add(game.On(GameMatcher.MovedOut.Added(), Count));
        Add(
            contexts.battlePass.On(BattlePassMatcher.SpecialBlockRemainingMoves.Added(), passes =>
                passes.ForEach(Spawn)
            )
        );
        TapRules.Add(30, Collect);
        Add(game.On(GameMatcher.TokenBlockCollected.Added(), Reward));
    }

    /// <summary>
    /// Looked up afresh at each use, so a season that starts or ends meanwhile is noticed; null
    /// when no active one spawns token blocks.
    /// </summary>
    BattlePassEntity? Current =>
        contexts.battlePass.GetFirstActiveBattlePass(static season => season.SpawnTokenBlocks);

    /// <summary>The block shows what is collected.</summary>
    ModelAsset? FindModel() =>
        Current?.battlePassConfig.Value is { } season
            ? new(season.TokenBlockPrefab)
            {
                // No direction has it.
                Color = Color.White,
                Sign = new($"sticker:{season.Look.Sticker}", Color.White, 0.6f),
            }
            : GoldenBlockService.GetGoldenBlockModel();

    /// <summary>Playing old levels again brings the season no further.</summary>
    void Count(List<GameEntity> left)
    {
        if (
            !LevelService.IsMainTrack
            || !LevelService.IsNewWork
            || Current is not { } pass
            || !pass.NeedsTokens()
        )
            return;
        // Replacing the value is what triggers Spawn. It may drop below zero: with 3 moves left
        // and 4 blocks out it becomes -1.
        pass.ReplaceSpecialBlockRemainingMoves(pass.specialBlockRemainingMoves.Value - left.Count);
        pass.Save();
    }

    void Spawn(BattlePassEntity pass)
    {
        // Spawn's own reset of the countdown triggers it again, and this check ends that second
        // run. When a run gives up further down, the countdown stays below 1, so the next block
        // moved out tries again.
        if (pass.specialBlockRemainingMoves.Value >= 1 || !pass.NeedsTokens())
            return;
        var season = pass.battlePassConfig.Value;
        var today = DayKey(season);
        var count = blocksOfDay[today];
        // With the last blocks there is nothing left to turn into one: the next level has it.
        if (count > season.TokenBlockDailyCap || FindBlock() is not { } block)
            return;
        // A token block is tapped, not moved. Without a direction it also no longer counts as a
        // candidate in FindBlock.
        if (block.hasMoveDirection)
            block.RemoveMoveDirection();
        block.ReplaceBlockVolume([.. BlockType.TokenBlock1x1.GetLocalVolume()]);
        block.ReplaceBlockType(BlockType.TokenBlock1x1);
        block.AddBattlePassBridge(pass);
        block.isTokenBlock = true;
        contexts.game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(0);
        // At least 1, or a frequency of 0 would make the reset itself spawn another block. Moves
        // beyond zero aren't carried over: from -1 it restarts at the full frequency.
        pass.ReplaceSpecialBlockRemainingMoves(Math.Max(season.TokenBlockFrequency, 1));
        pass.Save();
        blocksOfDay[today] = count + 1;
    }

    /// <summary>
    /// Asks for two blocks with a direction, so that one is still left after the other has been
    /// converted. The search itself may also find none.
    /// </summary>
    static GameEntity? FindBlock() =>
        BlockService.BlockGroup.Count(static block => block.hasMoveDirection) > 1
            ? BlockService.FindBlockToReplace(
                Configs.GoldenBlock.InitialPrecisionToFindGoldenBlockCandidate,
                Configs.GoldenBlock.MaxAttemptsToFindGoldenBlockCandidate
            )
            : null;

    static string DayKey(IBattlePassConfig season)
    {
        var day = Host.Current.Clock.Now;
        return FormattableString.Invariant(
            $"{season.EventId}.{season.TokenBlockDailyCapKey}.{day.Day}.{day.Month}.{day.Year}"
        );
    }

    /// <summary>
    /// Returns true only if the tap was used up here. Collecting sets isMovedOut, so a second tap
    /// on the same block is turned down and can't reward it twice.
    /// </summary>
    bool Collect(GameEntity block)
    {
        if (block is not { isTokenBlock: true, isMovedOut: false })
            return false;
        BlockService.HandleTokenCollect(contexts, block);
        return true;
    }

    /// <summary>What was in the blocks waits for the popup, where the player may multiply it.</summary>
    void Reward(List<GameEntity> collected)
    {
        if (Current is not { } pass || !pass.NeedsTokens())
            return;
        var season = pass.battlePassConfig.Value;
        var (tokens, coins) = (0, 0);
        // Each block gets its own draw, but all that were collected in one step share a single
        // popup.
        foreach (var _ in collected)
        {
            tokens += TokenSources.Draw((season.TokenFromBlockMin, season.TokenFromBlockMax));
            coins += GoldenBlockService.CalculateCurrencyReward();
        }
        contexts.game.ReplaceTokensForSpecialBlock(tokens);
        var popup = contexts.game.Open<TokenBlockPopup>();
        popup.ReplaceInteractiveCoinMultiplierCoinReward(coins);
        popup.ReplaceCurrencyRewardSourceCount(collected.Count);
        popup.AddBattlePassBridge(pass);
        // All of it is the player's from now on.
        Grants.Owe(new(TokenBlockPopup.Source, LevelUpRewardType.Coin, coins, popup.creationIndex));
        BlockTokens.Owe(tokens);
    }
}
