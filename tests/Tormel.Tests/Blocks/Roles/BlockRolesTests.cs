/*
 * Checks when a block counts as plain or invulnerable, and when taps are held back. Each test
 * plays a pile of one block and changes its flags or takes locks directly, without clicking.
 */
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Xunit;

namespace Tormel.Tests.Blocks.Roles;

public class BlockRolesTests
{
    [Fact]
    public void Only_a_block_without_a_role_that_nothing_holds_is_plain()
    {
        using var pile = new PlayedPile(new BlockData(new(0, 0, 0), BlockType.Fwd1X1));
        var block = pile.Blocks[0];
        Assert.True(BlockRoles.IsPlain(block));

        // Blockers are kept by name, so the same name has to be removed for the block to be plain
        // again.
        block.moveBlockers.Add("ice");
        Assert.False(BlockRoles.IsPlain(block));
        block.moveBlockers.Remove("ice");
        Assert.True(BlockRoles.IsPlain(block));

        block.isRotateBlock = true;
        Assert.False(BlockRoles.IsPlain(block));
        // A role alone ends being plain but doesn't protect the block; the lock does.
        Assert.False(BlockRoles.IsInvulnerable(block));
        block.isLockedBlock = true;
        Assert.True(BlockRoles.IsInvulnerable(block));
    }

    [Fact]
    public void Taps_wait_for_every_lock_and_none_outlives_its_level()
    {
        using var pile = new PlayedPile(new BlockData(new(0, 0, 0), BlockType.Fwd1X1));
        Assert.False(BlockInteraction.IsDisabled(Contexts.sharedInstance));

        // The lock holds until the using statement disposes it, and taps work again right after.
        using (TapLock.In(LevelService.Scope))
            Assert.True(BlockInteraction.IsDisabled(Contexts.sharedInstance));
        Assert.False(BlockInteraction.IsDisabled(Contexts.sharedInstance));

        // This lock is never disposed. It is bound to the level's scope, so cleaning up the level
        // has to end it.
        TapLock.In(LevelService.Scope);
        LevelService.CleanUp();
        Assert.False(TapLock.IsAny);
    }
}
