using Tormel.Game.Modes.Endless;
using Tormel.Game.Progression.Wallet;

namespace Tormel.Game.Blocks.Rules;

/// <summary>Blocks that a tap collects instead of moving them. They count as out like any other.</summary>
public static partial class BlockService
{
    /// <summary>Pays a block of coins and takes it out of play.</summary>
    public static void RewardCoinBlock(GameEntity pressedBlock, Contexts contexts, bool rumble)
    {
        var config = Configs.Tormel;
        var amount = RandomService.Game.Int(config.CoinBlockMinValue, config.CoinBlockMaxValue);
        Vector3 place = pressedBlock.orientation.Position;
        if (pressedBlock.hasEndlessLayer)
            place = EndlessService.LayeredToWorldPosition(
                contexts.game,
                place,
                pressedBlock.endlessLayer.Value
            );
        pressedBlock.isMovedOut = true;
        contexts.game.CollectCurrencyAt(CurrencyService.GoldCurrencyId, place, amount);
        var levelType = contexts.game.hasLevelType ? contexts.game.levelType.Value : "";
        Tracking.Instance.TrackCurrencyReceived(
            "coin_block",
            amount,
            CurrencyService.GetGoldCurrencyBalance(),
            "LevelType_" + levelType
        );
        Hide(pressedBlock);
        if (rumble)
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
    }

    /// <summary>Collects a tapped token block, or all of them at once.</summary>
    public static void HandleTokenCollect(Contexts contexts, GameEntity pressedBlock)
    {
        if (
            Configs.InteractiveCoinMultiplier.TokenBlockCollectAllEnabled
            || IsLeftBlockCountTriggeredCollectAllTokenBlocks(contexts)
        )
            CollectAllTokenBlocks(contexts);
        else
            CollectTokenBlock(pressedBlock);
    }

    public static void CollectAllTokenBlocks(Contexts contexts)
    {
        foreach (var block in contexts.game.GetGroup(TokenBlockMatcher).GetEntities())
            CollectTokenBlock(block);
    }

    public static void CollectTokenBlock(GameEntity block)
    {
        block.isMovedOut = true;
        Hide(block);
        block.isTokenBlockCollected = true;
    }

    public static bool IsLeftBlockCountTriggeredCollectAllTokenBlocks(Contexts contexts) =>
        GetBlockAmount(contexts)
        < Configs.InteractiveCoinMultiplier.MinBlockCountLeftToCollectAllTokenBlocks;

    static void Hide(GameEntity block)
    {
        if (block.hasView)
            block.view.Value.Node.Active = false;
    }
}
