/*
 * Turns a tap on a golden block into coins that the player is owed and a popup that pays them.
 * HandleGoldenBlockCollect chooses how to collect, adds up the reward and the number of blocks,
 * and hands both to CreateGoldenBlockCollectPopup. Nothing is paid on that path: the sum goes onto
 * the popup entity and into Grants, and GoldenBlockPopup settles it once the player has decided.
 * CollectGoldenBlockWithoutPopup is the exception and pays at once.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Progression.Lives;

namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

/// <summary>Golden blocks: a tap opens a popup that multiplies their coins.</summary>
public static class GoldenBlockCollecting
{
    extension(BlockService)
    {
        /// <summary>Collects a tapped golden block, or all of them at once, and opens their popup.</summary>
        public static void HandleGoldenBlockCollect(Contexts contexts, GameEntity pressedBlock)
        {
            // One block is the count unless the collect-all branch sets another.
            var (count, reward) = (1, 0);
            // Letter and match blocks are asked about first, because they stay in the level as
            // plain blocks. So a tap on one of them collects just that one, even where collect-all
            // is on.
            if (pressedBlock.isLetterBlock)
                BlockService.CollectLetterBlockGoldenBlock(pressedBlock, out reward);
            else if (pressedBlock.hasMatchBlockBlockTypeId)
                BlockService.CollectMatchBlockGoldenBlock(pressedBlock, out reward);
            else if (
                Configs.GoldenBlock.GoldenBlockCollectAllEnabled
                || BlockService.IsLeftBlockCountTriggeredCollectAllGoldenBlocks(contexts)
            )
                BlockService.CollectAllGoldenBlocks(contexts, out reward, out count);
            else
                BlockService.CollectGoldenBlock(pressedBlock, out reward, track: true);
            BlockService.CreateGoldenBlockCollectPopup(contexts, count, reward);
        }

        // Takes the block out of play and draws its coins. Callers that collect several pass
        // track: false and report the total themselves, else blocks would be counted twice.
        public static void CollectGoldenBlock(GameEntity block, out int reward, bool track)
        {
            var staysAWhile = Configs.GoldenBlock.DelayGoldenBlockDestruction;
            // This also makes the block count towards the next golden one, and it makes
            // GoldenBlockFeature ignore further taps on a block that is still to be seen.
            block.isMovedOut = true;
            // Either the block is hidden now, or this flag stays on until
            // DestroyGoldenBlocksSystem clears it after the popup.
            block.isGoldenBlockToDestroy = staysAWhile;
            if (!staysAWhile)
                BlockService.Hide(block);
            reward = GoldenBlockService.CalculateCurrencyReward();
            if (track)
                GoldenBlockService.TrackGoldenBlocksCollected(1);
        }

        public static void CollectAllGoldenBlocks(
            Contexts contexts,
            out int currencyReward,
            out int rewardSourceCount
        )
        {
            currencyReward = 0;
            var blocks = contexts.game.GetGroup(BlockService.GoldenBlockMatcher).GetEntities();
            // Each block draws its own reward: three with 10, 12 and 15 coins give 37 coins and a
            // count of 3.
            foreach (var block in blocks)
            {
                BlockService.CollectGoldenBlock(block, out var reward, track: false);
                currencyReward += reward;
            }
            rewardSourceCount = blocks.Length;
            GoldenBlockService.TrackGoldenBlocksCollected(rewardSourceCount);
        }

        // The limit itself doesn't count: with 5 in the config, 4 blocks left trigger it and 5
        // don't.
        public static bool IsLeftBlockCountTriggeredCollectAllGoldenBlocks(Contexts contexts) =>
            BlockService.GetBlockAmount(contexts)
            < Configs.GoldenBlock.MinBlockCountLeftToCollectAllGoldenBlocks;

        /// <summary>A letter pays its coins and goes on as a plain block.</summary>
        public static void CollectLetterBlockGoldenBlock(GameEntity goldenBlock, out int reward)
        {
            reward = GoldenBlockService.CalculateCurrencyReward();
            BlockService.RevertGoldenBlockBackToNormalBlock(goldenBlock);
        }

        /// <summary>So does a block that waits for its match.</summary>
        public static void CollectMatchBlockGoldenBlock(GameEntity goldenBlock, out int reward)
        {
            reward = GoldenBlockService.CalculateCurrencyReward();
            goldenBlock.wasGoldenMatchBlock = true;
            BlockService.RevertGoldenBlockBackToNormalBlock(goldenBlock);
        }

        // Takes back the volume, type and flag that SpawnGoldenBlock gave. Losing the flag also
        // removes the glints and ends the special tap.
        public static void RevertGoldenBlockBackToNormalBlock(GameEntity goldenBlock)
        {
            goldenBlock.ReplaceBlockVolume([.. BlockType.Fwd1X1.GetLocalVolume()]);
            goldenBlock.ReplaceBlockType(BlockType.Fwd1X1);
            goldenBlock.isGoldenBlock = false;
        }

        public static void CreateGoldenBlockCollectPopup(
            Contexts contexts,
            int rewardSourceCount,
            int currencyReward
        )
        {
            GameEntity popup;
            // Both popup names lead to GoldenBlockPopup, which tells them apart by the lives
            // component added here.
            if (LivesOnMainTrackService.ShouldShowMultiplierWithLives)
            {
                var hearts = LivesOnMainTrackService.CalculateTotalGoldenBlockLifeReward(
                    rewardSourceCount
                );
                popup = contexts.game.CreateGamePopup("GoldenBlockICMWithLives");
                popup.AddGoldenBlockWithLifePopup(
                    LivesOnMainTrackService.LifeCategoryId,
                    LivesOnMainTrackService.IncludeLivesToCoinMultipliers,
                    hearts
                );
                // The lives are owed before they are multiplied; the popup names the same amount
                // when it pays.
                LivesOnMainTrackService.Owe(hearts);
            }
            else
                popup = contexts.game.CreateGamePopup("GoldenBlockInteractiveCoinMultiplier");
            // The popup reads these components while it is built, and multiplies this plain sum
            // itself.
            popup.ReplaceInteractiveCoinMultiplierCoinReward(currencyReward);
            popup.ReplaceCurrencyRewardSourceCount(rewardSourceCount);
            // The removal of this marker is what releases the blocks that wait to disappear.
            popup.isGoldenBlockInteractiveCoinMultiplierView = true;
            // They are the player's from now on.
            Grants.Owe(
                new(
                    GoldenBlockPopup.Source,
                    LevelUpRewardType.Coin,
                    currencyReward,
                    popup.creationIndex
                )
            );
        }

        /// <summary>Pays a golden block on the spot, for the bot that plays by itself.</summary>
        public static void CollectGoldenBlockWithoutPopup(GameEntity block, Contexts contexts)
        {
            var game = contexts.game;
            // A level-end currency takes precedence over a random draw.
            var reward = game.hasLevelEndCurrency
                ? game.levelEndCurrency.Value
                : GoldenBlockService.CalculateCurrencyReward();
            // Without a view the coins start from the block's cell.
            Vector3 place = block.hasView
                ? block.view.Value.Node.Position
                : block.orientation.Position;
            game.CollectCurrencyAt(CurrencyService.GoldCurrencyId, place, reward);
            Tracking.Instance.TrackCurrencyReceived(
                "golden_block",
                reward,
                CurrencyService.GetGoldCurrencyBalance(),
                "level_mid"
            );
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
            // No popup will close here, so the block is hidden and destroyed right away.
            block.isMovedOut = true;
            BlockService.Hide(block);
            block.isDestroyed = true;
            GoldenBlockService.TrackGoldenBlocksCollected(1);
        }
    }
}
