using Tormel.Game.Blocks.Rules;

namespace Tormel.Scenes.Life;

/// <summary>Somebody who looks well: finds the next free block, and takes longer where many only seem free.</summary>
static class BlockFinder
{
    // Fitted to people at two levels: what a tap takes, and a look at a block that turns out to be held.
    const double TapSeconds = 0.75;
    const double LookSeconds = 0.265;

    /// <summary>Of the blocks that seem free, those that aren't hidden behind others.</summary>
    const double InSight = 0.8;

    static GameContext World => Contexts.sharedInstance.game;

    public static void Tap(Player player, Random random)
    {
        if (World.hasPlaceablePowerUpRequest && !player.TapFreeBlock())
            player.TurnPile(random.Next(4));
        GameEntity? choice = null;
        var (free, lures) = (0, 0);
        foreach (var block in BlockService.BlockGroup)
            if (BlockService.CanLeave(block))
            {
                free++;
                choice ??= block;
            }
            else if (SeemsFree(block))
                lures++;
        choice ??= BlockService.BlockGroup.FirstOrDefault(static block =>
            !block.hasMove && BlockService.IsWorthATap(block)
        ) ?? BlockService.BlockGroup.ElementAtOrDefault(random.Next(200));
        choice?.isClickedBlock = true;
        player.Wait(TapSeconds + LookSeconds * InSight * lures / (free + 1));
    }

    /// <summary>The next cell is free, and something stands further away.</summary>
    static bool SeemsFree(GameEntity block) =>
        block is { hasMoveDirection: true, hasMove: false, isMovingBlocked: false }
        && BlockService.GetMaximumMoveDistance(block, BlockService.GetWorldMoveDirection(block))
            > 0;
}
