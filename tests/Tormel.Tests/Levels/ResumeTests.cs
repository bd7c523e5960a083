/*
 * Checks what a level keeps when the game closes, when another level comes between, or when its
 * saved state can't be used. Most tests play a little, note what is on the board, call Restart and
 * compare once the level is back. The broken states are written into the store before the game
 * starts, under the same key that the game uses for its own saves. World is static and shows the
 * running game, so it has to be read again after a restart.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Ending;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>A level that was left half-way.</summary>
public sealed class ResumeTests
{
    /// <summary>
    /// The level's number, counted from zero, is appended to this. It has to match the key the game
    /// saves under, or the broken states would not be found.
    /// </summary>
    const string Key = "Tormel.LevelStateSave.Level_";

    static GameContext World => PlayedGame.World;

    /// <summary>
    /// Sorted by the text of the position, because a group promises no order that survives a
    /// restart. The order itself has no meaning, it only has to be the same on both sides.
    /// </summary>
    static List<(Vector3Int Cell, Quaternion Turn, BlockType Type)> Blocks() =>
        [
            .. World
                .GetGroup(BlockService.BlockMatcher)
                .Select(static block =>
                    (block.orientation.Position, block.orientation.Rotation, block.blockType.Value)
                )
                .OrderBy(static block => $"{block.Position}"),
        ];

    [Theory]
    [InlineData(7, 1.1)]
    [InlineData(7, 0.02)] // Closing saves what has just left, too.
    [InlineData(1, 0.02)]
    public void A_level_goes_on_with_the_same_blocks(int left, double seconds)
    {
        var store = PlayedGame.At(5);
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(left);
        // The short wait closes the game while the last blocks have only just been clicked, the
        // long one gives them over a second.
        played.Player.Wait(seconds);
        var before = Blocks();
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(before, Blocks());
        played.ClearUntil(0);
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitForLevel());
        // A won level must leave no state behind, or it would come back half-empty when it is
        // played again.
        Assert.False(store.Has(Key + 5));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Closing_the_game_brings_no_wasted_moves_back()
    {
        using var played = new PlayedGame(PlayedGame.At(62));
        Assert.True(played.Player.WaitForLevel());
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(1);
        // Takes 15 moves without a click, so no block leaves along with them. The count itself has
        // to reach the save during the second that follows.
        World.ReplaceChallengeRemainingMoves(World.challengeRemainingMoves.Value - 15);
        var before = World.challengeRemainingMoves.Value;
        played.Player.Wait(1);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(before, World.challengeRemainingMoves.Value);
    }

    /// <summary>
    /// A block that can leave costs one move, a blocked one costs two.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void Closing_the_game_in_the_step_of_a_click_brings_no_move_back(bool isFree, int cost)
    {
        using var played = new PlayedGame(PlayedGame.At(62));
        Assert.True(played.Player.WaitForLevel());
        var moves = World.challengeRemainingMoves.Value;
        // Sets the click on the entity itself, so that exactly one step lies between it and the
        // restart. Plain blocks keep special roles from changing the cost.
        BlockService
            .BlockGroup.First(block =>
                BlockRoles.IsPlain(block) && BlockService.CanLeave(block) == isFree
            )
            .isClickedBlock = true;
        played.Step();
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(moves - cost, World.challengeRemainingMoves.Value);
    }

    /// <summary>
    /// The texts fail at different depths: no JSON, no list, an empty list, block types that don't
    /// do, two blocks in one cell, a position at the limit of int, and a pair that can't be won.
    /// </summary>
    [Theory]
    [InlineData("{ broken")]
    [InlineData("null")]
    [InlineData("""{"RemainingBlocks":null}""")]
    [InlineData("""{"RemainingBlocks":[]}""")]
    [InlineData("""{"RemainingBlocks":[{"BlockType":0}]}""")]
    [InlineData("""{"RemainingBlocks":[{"BlockType":999}]}""")]
    [InlineData("""{"RemainingBlocks":[{"BlockType":1},{"BlockType":1}]}""")]
    [InlineData("""{"RemainingBlocks":[{"BlockType":1,"Position":{"x":2147483647}}]}""")]
    [InlineData(
        // Two blocks that face each other.
        """{"RemainingBlocks":[{"BlockType":1},{"BlockType":1,"Position":{"z":2},"SnappedEulerRotation":{"y":2}}]}"""
    )]
    public void A_broken_state_gives_way_to_the_whole_level(string text)
    {
        var store = new MemoryStore();
        store.SetString(Key + 0, text);
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitForLevel());
        // A full board shows that nothing of the state was used, not even the blocks that could be
        // read.
        Assert.Equal(World.currentLevelMaximumNumberOfBlocks.Value, PlayedGame.Left);
        Assert.Contains(played.Log, line => line.Contains("Error loading level 0:"));
        // The bad state is removed too, so the next start doesn't meet it again.
        Assert.False(store.Has(Key + 0));
    }

    [Fact]
    public void Another_level_doesnt_get_the_blocks_of_the_one_before()
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(PlayedGame.Left - 3);
        var left = PlayedGame.Left;
        LevelService.StartLevel(10);
        played.Step(2);
        Assert.True(played.Player.WaitForLevel());
        // Level 10 has to start whole although level 30 was left with three blocks gone.
        Assert.Equal(World.currentLevelMaximumNumberOfBlocks.Value, PlayedGame.Left);
        LevelService.StartLevel(30);
        played.Step(2);
        Assert.True(played.Player.WaitForLevel());
        // Coming back to level 30 finds its own state, which the visit to level 10 has not
        // overwritten.
        Assert.Equal(left, PlayedGame.Left);
    }

    [Fact]
    public void A_restart_brings_all_blocks_back_and_counts_as_a_retry()
    {
        using var played = new PlayedGame(PlayedGame.At(3));
        Assert.True(played.Player.WaitForLevel());
        var all = PlayedGame.Left;
        played.ClearUntil(all - 2);
        World.Open<RestartPopup>();
        Assert.True(played.Player.Press("Try again"));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(all, PlayedGame.Left);
        // The retry is counted twice over: for this level and in the total of the whole game.
        Assert.Equal(1, World.currentLevelMetaData.Data.Retries);
        Assert.Equal(1, Contexts.sharedInstance.gameState.totalLevelRetries.Value);
        Assert.NotNull(played.Player.FindButton("Hint"));
    }
}
