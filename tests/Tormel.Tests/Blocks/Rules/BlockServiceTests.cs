using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Race;
using Tormel.Game.Features.SpecialBlocks.KeyBlocks;
using Tormel.Game.Main.Developer;
using Xunit;

namespace Tormel.Tests.Blocks.Rules;

public sealed class BlockServiceTests : IDisposable
{
    const int Right = 0;
    const int Left = 1;
    const int Away = 4;
    const int Near = 5;

    readonly Host host = GameHost.Start();

    public BlockServiceTests() => RandomService.CreateRandomServices(1);

    public void Dispose() => host.Dispose();

    static GameEntity Add(BlockData data) =>
        BlockFactory.CreateBlock(Contexts.sharedInstance, data, BlockFactory.DefaultAsset);

    static GameEntity Add(int x, int y, int z, int way) =>
        Add(LevelText.SmallBlock(new(x, y, z), way));

    static int FreeCells(GameEntity block) =>
        BlockService.GetMaximumMoveDistance(block, BlockService.GetWorldMoveDirection(block));

    static bool Tap(GameEntity block) =>
        BlockService.TryMove(block, BlockService.GetWorldMoveDirection(block), true);

    [Theory]
    [InlineData(1, 0), InlineData(5, 4), InlineData(29, 28), InlineData(30, 30)]
    public void A_block_slides_up_to_the_first_one_it_meets(int obstacle, int distance)
    {
        var block = Add(0, 0, 0, Away);
        Add(0, 0, obstacle, Right);
        Assert.Equal(distance, FreeCells(block));
    }

    [Fact]
    public void A_way_is_free_as_soon_as_the_blocks_on_it_have_turned_or_gone()
    {
        var block = Add(0, 0, 0, Away);
        var wide = Add(new(new(1, 0, 4), BlockType.Fwd2X1));
        var second = Add(0, 0, 4, Right);
        Assert.Equal(3, FreeCells(block));
        second.Destroy();
        Assert.Equal(3, FreeCells(block));
        wide.ReplaceOrientation(wide.orientation.Position, Rotations.FromEuler(0, 180, 0));
        Assert.Equal(BlockService.MoveOutThreshold, FreeCells(block));
        wide.ReplaceOrientation(new(0, 0, 9), wide.orientation.Rotation);
        Assert.Equal(8, FreeCells(block));
        wide.isMovedOut = true;
        Assert.Equal(BlockService.MoveOutThreshold, FreeCells(block));
    }

    [Fact]
    public void A_stopped_block_comes_back_and_a_free_one_is_out_of_play()
    {
        var block = Add(0, 0, 0, Away);
        block.isReturningToOrigin = true;
        var obstacle = Add(0, 0, 5, Right);

        Assert.False(Tap(block));
        Assert.Equal(new(0, 0, 4), block.move.ThroughPoint);
        Assert.Equal(Vector3Int.Zero, block.orientation.Position);
        Assert.False(block.hasBump);

        Assert.True(Tap(obstacle));
        Assert.True(Tap(block));
        Assert.Empty(BlockService.BlockGroup);
        Assert.False(BlockService.TryGetBlockEntityAtPosition(Vector3Int.Zero, out _));
    }

    [Fact]
    public void A_block_without_room_bumps_and_a_held_one_does_nothing()
    {
        var block = Add(0, 0, 0, Away);
        Add(0, 0, 1, Right);
        Assert.False(Tap(block));
        Assert.Equal(new(0, 0, 1), block.bump.Direction);

        var held = Add(5, 0, 0, Away);
        held.isMovingBlocked = true;
        Assert.False(Tap(held));
        Assert.False(held.hasBump || held.hasMove);
        Assert.False(BlockService.CanMoveOut(held));
    }

    [Fact]
    public void A_wide_block_feels_every_cell_while_the_quick_test_follows_one()
    {
        var wide = Add(new(Vector3Int.Zero, BlockType.Fwd2X1));
        Add(-1, 0, 3, Right);
        Assert.Equal(2, FreeCells(wide));
        Assert.True(BlockService.CanMoveOut(wide));

        var isInItsOwnWay = Add(new(new(5, 0, 0), BlockType.Fwd1X2, new(0, 2, 0)));
        Assert.Equal(BlockService.MoveOutThreshold, FreeCells(isInItsOwnWay));
    }

    [Fact]
    public void In_a_ring_every_block_moves_and_none_ever_leaves()
    {
        GameEntity[] ring =
        [
            Add(0, 0, 0, Right),
            Add(3, 0, 0, Away),
            Add(3, 0, 3, Left),
            Add(0, 0, 3, Near),
        ];
        foreach (var block in ring)
            block.isReturningToOrigin = true;
        for (var round = 0; round < 3; round++)
            Assert.All(ring, block => Assert.False(Tap(block)));
    }

    [Fact]
    public void A_block_leaves_through_the_gap_of_a_linked_one()
    {
        Add(new(Vector3Int.Zero, BlockType.Linked4));
        Assert.True(Tap(Add(1, 0, -2, Away)));
        Assert.False(Tap(Add(3, 0, -2, Away)));
    }

    [Fact]
    public void A_block_of_the_endless_mode_feels_its_own_and_smaller_layers()
    {
        var game = Contexts.sharedInstance.game;
        game.SetEndlessLevelSize(new(5, 5, 5));
        game.SetLevelBounds(new(new(2, 2, 2), new(5)));
        var block = Add(2, 2, -2, Away);
        block.AddEndlessLayer(3);
        Add(2, 2, 0, Away);
        Add(2, 2, 1, Away).AddEndlessLayer(4);
        Assert.Equal(BlockService.MoveOutThreshold, FreeCells(block));

        // Seen from the layer outside, the block at 4 stands at 2 + 2 / 0.6.
        Add(2, 2, 4, Away).AddEndlessLayer(2);
        Assert.Equal(6, FreeCells(block));
    }

    [Fact]
    public void Blocks_in_the_way_come_nearest_first()
    {
        var block = Add(0, 0, 0, Right);
        var far = Add(7, 0, 0, Right);
        var near = Add(2, 0, 0, Right);
        Assert.Equal([near, far], BlockService.GetBlockingBlocksList(block));
        Assert.Equal([far], BlockService.GetBlockingBlocksList(block, [near]));
        Assert.True(BlockService.CanMoveOut(block, [near, far]));
        far.isColorReactionBlock = true;
        Assert.True(BlockService.HasColorReactionBlockInFront(block));
    }

    [Fact]
    public void A_lock_needs_neighbours_on_both_sides_or_above_and_below()
    {
        var contexts = Contexts.sharedInstance;
        var middle = Add(0, 0, 0, Near);
        var left = Add(-1, 0, 0, Near);
        var up = Add(0, 1, 0, Near);
        Assert.False(BlockService.VerifyCandidate(contexts, middle, 2, out _));
        var down = Add(0, -1, 0, Near);
        Assert.True(BlockService.VerifyCandidate(contexts, middle, 2, out var picked));
        Assert.Equal([up, down], picked);
        Assert.False(BlockService.VerifyCandidate(contexts, middle, 4, out _));
        var right = Add(1, 0, 0, Near);
        Assert.True(BlockService.VerifyCandidate(contexts, middle, 4, out picked));
        Assert.Equal([right, left, up, down], picked);
        Assert.True(BlockService.VerifyCandidate(contexts, middle, 0, out _));
        Assert.False(BlockService.VerifyCandidate(contexts, middle, 3, out _));
    }

    [Fact]
    public void Helpers_move_what_can_move()
    {
        Add(0, 0, 0, Right);
        Add(1, 0, 0, Right);
        var stuck = Add(2, 0, 0, Left);
        BlockService.MoveOutBlocks(5);
        Assert.Equal(3, BlockService.BlockGroup.Count);
        BlockService.FailToMoveRandomBlock();
        Assert.Single(BlockService.BlockGroup, block => block.hasInvalidMove);

        stuck.isMovedOut = true;
        Assert.True(BlockService.TryMoveOutOneRandomBlock());
        BlockService.MoveOutBlocks(5);
        Assert.Empty(BlockService.BlockGroup);
        Assert.False(BlockService.TryMoveOutOneRandomBlock());
        Assert.False(BlockService.TryMoveBlock(Add(new(default, BlockType.CoinBlock1x1))));
    }

    [Fact]
    public void The_developer_check_knows_whether_a_level_can_still_be_won()
    {
        var heard = new List<string>();
        void Hear(LogLevel level, string line) => heard.Add(line);
        Log.Written += Hear;
        var cheats = new BlockCheats();
        cheats.CheckSolvable();
        Add(0, 0, 0, Right);
        var frozen = Add(1, 0, 0, Away);
        Add(2, 0, 0, Right);
        frozen.isMovingBlocked = true;
        cheats.CheckSolvable();
        var ice = Contexts.sharedInstance.game.CreateEntity();
        ice.AddIceBlock(frozen, []);
        ice.AddIceBlockMovesLeft(2);
        cheats.CheckSolvable();
        Add(1, 1, 0, Away);
        cheats.CheckSolvable();
        Log.Written -= Hear;
        Assert.Equal(["Solvable", "Not Solvable", "Not Solvable", "Solvable"], heard);

        cheats.SpawnCoinBlock();
        Assert.Single(BlockService.BlockGroup, BlockService.IsCoinBlock);
    }
}
