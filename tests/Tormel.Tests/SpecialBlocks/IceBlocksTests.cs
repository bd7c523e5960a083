/*
 * Checks on level 31 that ice counts the neighbours that leave, keeps its count in the store when
 * the game is closed, and lets its block go when the count runs out. ClearNeighbour plays until
 * the count drops, and damaged records are put into the store before the game starts.
 */
using Tormel.Game.Blocks.Levels.Flow;
using Xunit;

namespace Tormel.Tests.SpecialBlocks;

public class IceBlocksTests
{
    static GameEntity? Ice =>
        PlayedGame.World.GetGroup(GameMatcher.IceBlock).FirstOrDefault(ice => !ice.isDestroyed);

    [Fact]
    public void Ice_breaks_when_two_neighbours_have_left_also_if_the_game_was_closed_in_between()
    {
        using var game = new PlayedGame(PlayedGame.At(31));
        Assert.True(game.Player.WaitForLevel());
        ClearNeighbour(game);
        game.Restart();
        Assert.True(game.Player.WaitForLevel());
        Assert.Equal(1, Ice!.iceBlockMovesLeft.Value);

        var block = Ice.iceBlock.LinkedBlock;
        ClearNeighbour(game);
        // The second neighbour has left, but the block stays held until the ice has finished
        // breaking, within 0.6 seconds.
        Assert.True(block.isMovingBlocked);
        game.Player.Wait(0.6);
        Assert.False(block.isMovingBlocked);
        Assert.Null(Ice);
        Assert.True(game.Game.Host.Store.Has("IceBlock_Data_For_Level_31"));
        LevelService.EndAttempt(AttemptEnd.BegunAnew);
        // The record outlives the ice itself and goes only when the attempt ends.
        Assert.False(game.Game.Host.Store.Has("IceBlock_Data_For_Level_31"));
        Assert.True(game.Player.ClearLevel());
        Assert.Empty(game.Errors);
    }

    static void ClearNeighbour(PlayedGame game)
    {
        // Not each block that leaves is a neighbour of the ice, so blocks are clicked until its
        // count changes.
        var left = Ice!.iceBlockMovesLeft.Value;
        while (Ice.iceBlockMovesLeft.Value == left)
        {
            PlayedGame.ClickFreeBlock();
            game.Step(2);
        }
    }

    [Fact]
    public void A_record_with_holes_stops_no_level()
    {
        var store = PlayedGame.At(31);
        store.SetString("IceBlock_Data_For_Level_31", """{"BlocksData":[null,{"MovesLeft":2}]}""");
        using var game = new PlayedGame(store);
        Assert.True(game.Player.WaitForLevel());
        Assert.Empty(game.Errors);
    }
}
