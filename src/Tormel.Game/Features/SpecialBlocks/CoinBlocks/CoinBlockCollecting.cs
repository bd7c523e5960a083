/*
 * Adds RewardCoinBlock to BlockService, which pays out a pressed coin block, marks it as moved out
 * and hides it. The amount is drawn once and serves both the payment and the tracking, so the two
 * agree. The place is worked out before anything else happens to the block, and the coins are
 * collected from there.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Endless;

namespace Tormel.Game.Features.SpecialBlocks.CoinBlocks;

/// <summary>Blocks that a tap collects instead of moving them. They count as out like any other.</summary>
public static class CoinBlockCollecting
{
    extension(BlockService)
    {
        /// <summary>Pays a block of coins and takes it out of play.</summary>
        public static void RewardCoinBlock(GameEntity pressedBlock, Contexts contexts, bool rumble)
        {
            var config = Configs.Tormel;
            var amount = RandomService.Game.Int(config.CoinBlockMinValue, config.CoinBlockMaxValue);
            Vector3 place = pressedBlock.orientation.Position;
            // In endless mode the block's own position belongs to its layer and has to be turned
            // into a world position.
            if (pressedBlock.hasEndlessLayer)
                place = EndlessService.LayeredToWorldPosition(
                    contexts.game,
                    place,
                    pressedBlock.endlessLayer.Value
                );
            pressedBlock.isMovedOut = true;
            contexts.game.CollectCurrencyAt(CurrencyService.GoldCurrencyId, place, amount);
            // Without a level type the tracked label is just "LevelType_".
            var levelType = contexts.game.hasLevelType ? contexts.game.levelType.Value : "";
            Tracking.Instance.TrackCurrencyReceived(
                "coin_block",
                amount,
                CurrencyService.GetGoldCurrencyBalance(),
                "LevelType_" + levelType
            );
            BlockService.Hide(pressedBlock);
            if (rumble)
                TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        }
    }
}
