using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.BattlePass.TokenBlocks;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

namespace Tormel.Game.Main.Developer.AutoPlay;

/// <summary>Chooses what the bot does next: a treasure, a free block, or something to collect.</summary>
sealed class AutoPlayStep(AutoPlayCheats bot)
{
    readonly Contexts contexts = Contexts.sharedInstance;
    readonly Group<GameEntity> blocks = GroupOf(
        GameMatcher
            .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation, GameMatcher.MoveDirection)
            .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed, GameMatcher.ClickedBlock)
    );
    readonly Group<GameEntity> collectibles = GroupOf(
        GameMatcher
            .AnyOf(GameMatcher.GoldenBlock, GameMatcher.TokenBlock)
            .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed)
    );
    readonly Group<GameEntity> treasures = GroupOf(
        GameMatcher
            .AnyOf(GameMatcher.ScavengerHuntBlockBridge)
            .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed, GameMatcher.ClickedBlock)
    );

    public int BlocksLeft => blocks.Count;

    public void Execute()
    {
        if (EndlessService.IsEndlessModeActive(contexts))
            return;
        if (NextBlock() is { } block)
            block.isClickedBlock = true;
        else
            Collect();
    }

    GameEntity? NextBlock()
    {
        if (
            contexts.game.isScavengerHuntActive
            && blocks.Count > 0
            && treasures.FirstOrDefault(static block => BlockService.CanMoveOut(block))
                is { } treasure
        )
            return treasure;
        foreach (var block in blocks)
            if (
                !BlockService.IsContagiousBlock(block)
                && !block.isGameModeBlock
                && (StartsReaction(block) || BlockService.CanMoveOut(block))
            )
                return block;
        return null;
    }

    /// <summary>A tap that bumps into a coloured block sets the reaction off.</summary>
    bool StartsReaction(GameEntity block) =>
        bot.AutoTriggerColorReactionBlocks
        && contexts.game.isColorReactionLevelActive
        && BlockService.HasColorReactionBlockInFront(block);

    void Collect()
    {
        foreach (var block in collectibles)
        {
            if (block.isGoldenBlock && bot.CollectGoldenBlocks)
                BlockService.CollectGoldenBlockWithoutPopup(block, contexts);
            else if (block.isTokenBlock && bot.CollectTokenBlocks)
                BlockService.HandleTokenCollect(contexts, block);
            else
                continue;
            return;
        }
    }

    static Group<GameEntity> GroupOf(Matcher<GameEntity> matcher) =>
        Contexts.sharedInstance.game.GetGroup(matcher);
}
