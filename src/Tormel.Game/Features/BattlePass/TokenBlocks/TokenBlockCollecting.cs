using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.BattlePass.TokenBlocks;

/// <summary>Blocks with a token of the season: a tap collects them, and they count as out like any other.</summary>
public static class TokenBlockCollecting
{
    extension(BlockService)
    {
        /// <summary>A tap on one may bring in the others too.</summary>
        public static void HandleTokenCollect(Contexts contexts, GameEntity pressedBlock)
        {
            if (
                Configs.InteractiveCoinMultiplier.TokenBlockCollectAllEnabled
                || BlockService.IsLeftBlockCountTriggeredCollectAllTokenBlocks(contexts)
            )
                BlockService.CollectAllTokenBlocks(contexts);
            else
                BlockService.CollectTokenBlock(pressedBlock);
        }

        public static void CollectAllTokenBlocks(Contexts contexts)
        {
            foreach (
                var block in contexts.game.GetGroup(BlockService.TokenBlockMatcher).GetEntities()
            )
                BlockService.CollectTokenBlock(block);
        }

        public static void CollectTokenBlock(GameEntity block)
        {
            block.isMovedOut = true;
            BlockService.Hide(block);
            block.isTokenBlockCollected = true;
        }

        public static bool IsLeftBlockCountTriggeredCollectAllTokenBlocks(Contexts contexts) =>
            BlockService.GetBlockAmount(contexts)
            < Configs.InteractiveCoinMultiplier.MinBlockCountLeftToCollectAllTokenBlocks;
    }
}
