/*
 * Plays levels with special blocks in a PlayedGame that starts with a given number of won levels,
 * so the level on the board has the next number: At(129) leads to level 130. Each test opens its
 * own game, waits until the level is quiet, then acts through the player or sets flags such as
 * isMovedOut and steps the game so that its rules react. Blocks are looked up in the static
 * PlayedGame.World, so a game must be open before any lookup.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.KeyBlocks;
using Xunit;

namespace Tormel.Tests.SpecialBlocks;

/// <summary>Levels that have a special rule, as players get them.</summary>
public class SpecialLevelsTests
{
    /// <param name="won">Levels won before.</param>
    [Theory]
    [InlineData("ice", 31)]
    [InlineData("a lock", 43)]
    [InlineData("sleeping blocks", 55)]
    [InlineData("slime", 66)]
    [InlineData("turning blocks", 70)]
    [InlineData("a cage", 108)]
    public void The_first_level_with_a_rule_is_won_also_when_the_game_is_closed_half_way(
        string rule,
        int won
    )
    {
        using var game = new PlayedGame(PlayedGame.At(won));
        game.Player.WaitForQuietLevel();
        var special = SpecialBlock(rule);
        Assert.False(special.isMovedOut);
        // Integer arithmetic: with 40 blocks this plays until 30 are left, with 41 also until 30.
        game.ClearUntil(PlayedGame.Left * 3 / 4);
        game.Restart();
        game.Player.WaitForQuietLevel();
        // ClearLevel runs before the message is put together, so a failure tells how many blocks
        // remained after playing.
        Assert.True(game.Player.ClearLevel(), $"{rule}: {PlayedGame.Left} blocks left");
        Assert.Empty(game.Errors);
    }

    static GameEntity SpecialBlock(string rule)
    {
        // "a cage" and any text without an arm end in the last one, so a new row of the theory
        // needs its own arm here.
        var mark = rule switch
        {
            "ice" => GameMatcher.IceBlock,
            "a lock" => GameMatcher.KeyBlock,
            "sleeping blocks" => GameMatcher.ColorReactionBlock,
            "slime" => GameMatcher.SlimeBlock,
            "turning blocks" => GameMatcher.RotateBlock,
            _ => GameMatcher.TrappedCharacter,
        };
        return PlayedGame.World.GetGroup(mark).First();
    }

    [Fact]
    public void The_lock_opens_when_its_key_has_left_in_whatever_way()
    {
        using var game = new PlayedGame(PlayedGame.At(43));
        game.Player.WaitForQuietLevel();
        // Kept as an array because the filter would no longer find these blocks once they are
        // unlocked.
        var locked = BlockService.BlockGroup.Where(block => block.isMovingBlocked).ToArray();
        Assert.Equal(4, locked.Length);
        // Setting the flag stands for any way of leaving: no tap is involved, and one step must be
        // enough to free all four.
        PlayedGame.World.keyBlockEntity!.isMovedOut = true;
        game.Step();
        Assert.All(locked, block => Assert.False(block.isMovingBlocked || block.isLockedBlock));
    }

    [Fact]
    public void Who_designs_a_level_gets_a_lock_that_opens()
    {
        using var game = new PlayedGame(PlayedGame.At(129));
        game.Player.WaitForQuietLevel();
        Assert.Null(KeyLockService.GenerateLevelData());
        Assert.True(KeyLockService.TryCreateKeyLock(3));
        Assert.Equal(3, BlockService.BlockGroup.Count(static block => block.isMovingBlocked));
        var written = KeyLockService.GenerateLevelData()!;
        Assert.Equal((130, 2), (written.Level, written.Positions.LockedPositions.Length));
        Assert.True(game.Player.ClearLevel());
    }

    [Fact]
    public void Each_block_that_leaves_turns_the_others_by_a_quarter_and_four_bring_them_back()
    {
        using var game = new PlayedGame(PlayedGame.At(70));
        game.Player.WaitForQuietLevel();
        var block = PlayedGame.World.GetGroup(GameMatcher.RotateBlock).First();
        var cell = block.orientation.Position;
        var before = BlockService.GetWorldMoveDirection(block);
        Assert.Equal(
            BlockService.Directions.First(side => BlockService.FindInPlay(cell + side) != null),
            before
        );
        // The direction may equal the first one only after the fourth quarter. The restart after
        // the second shows that turns are saved, since the count goes on from two.
        for (var quarters = 1; quarters <= 4; quarters++)
        {
            PlayedGame
                .World.GetGroup(BlockService.BlockMatcher)
                .First(next => next != block)
                .isMovedOut = true;
            game.Step(2);
            Assert.Equal(quarters == 4, before == BlockService.GetWorldMoveDirection(block));
            if (quarters != 2)
                continue;
            game.Restart();
            game.Player.WaitForLevel();
            // The block is looked up again by its cell, as the variable still holds the entity
            // from before the restart.
            block = BlockService.FindInPlay(cell)!;
        }
    }

    [Fact]
    public void One_tap_wakes_a_chain_of_sleeping_blocks()
    {
        using var game = new PlayedGame(PlayedGame.At(55));
        game.Player.WaitForQuietLevel();
        var asleep = PlayedGame.World.GetGroup(GameMatcher.ColorReactionBlock).GetEntities();
        Assert.NotEmpty(asleep);
        // The limit of 60 taps ends the loop if a block never wakes; the assertion on the blocks
        // collected beforehand then fails.
        for (var taps = 0; PlayedGame.World.isColorReactionLevelActive && taps < 60; taps++)
        {
            PlayedGame.ClickFreeBlock();
            game.Player.Wait(1);
        }
        Assert.All(asleep, static block => Assert.False(block.isColorReactionBlock));
        Assert.Empty(game.Errors);
    }
}
