using Tormel.Engine.Assets;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Building;
using Tormel.Game.Levels.Layouts;
using Tormel.Game.Levels.Making;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>The levels that ship, as a player meets them one after the other.</summary>
public sealed class MainLevelsTests
{
    static readonly PrefixedLevelSet set = new("Main", 100);

    static readonly BlockData[][] levels =
    [
        .. Enumerable
            .Range(0, set.LevelCount)
            .Select(level =>
                LevelLibrary.Load(new Content(GameHost.Content), set.GetLevelName(level))!.Blocks
            ),
    ];

    [Fact]
    public void Every_level_can_be_won_by_moving_out_block_after_block()
    {
        using var host = GameHost.Start();
        foreach (var level in levels)
        {
            var blocks = Array.ConvertAll(level, block =>
                BlockFactory.CreateBlock(Contexts.sharedInstance, block, "")
            );
            foreach (var next in Solver.FindOrder(level))
                Assert.True(
                    BlockService.TryMove(
                        blocks[next],
                        BlockService.GetWorldMoveDirection(blocks[next]),
                        bumpOnFail: false
                    )
                );
            Assert.All(blocks, block => Assert.True(block.isMovedOut));
            foreach (var block in blocks)
                block.Destroy();
        }
    }

    [Fact]
    public void Only_the_first_levels_are_won_without_turning_the_pile()
    {
        foreach (var level in levels[..3])
        {
            var difficulty = Difficulty.Of(level);
            Assert.Equal(0, difficulty.Turns);
            Assert.True(difficulty.FreeShare >= 0.8f);
        }
        Assert.All(levels[3..9], level => Assert.True(Difficulty.Of(level).Turns > 0));
        Assert.True(levels[9..].Count(level => Difficulty.Of(level).Turns > 0) > 80);
    }

    [Fact]
    public void Levels_bring_what_the_game_explains_on_them()
    {
        Assert.Equal(13, Array.FindIndex(levels, HasLinkedBlocks));
        Assert.Contains(levels[18], block =>
            block.BlockType == BlockType.Fwd1X1 && block.Position == new Vector3Int(-5, -8, 1)
        );
        static bool HasLinkedBlocks(BlockData[] level) =>
            level.Any(block => block.BlockType.IsLinkedBlock());
    }

    [Fact]
    public void Levels_grow_harder_in_waves()
    {
        Assert.All(levels, level => Assert.InRange(level.Length, 5, 220));
        var ratings = Array.ConvertAll(levels, level => Difficulty.Of(level).Rating);
        for (var ten = 10; ten < ratings.Length; ten += 10)
            Assert.True(ratings[ten..(ten + 10)].Average() > ratings[(ten - 10)..ten].Average());

        // After at most four levels of effort comes one to breathe.
        for (var level = 9; level + 4 < ratings.Length; level++)
            Assert.Contains(Enumerable.Range(level, 4), i => ratings[i + 1] < ratings[i] * 0.8f);
    }
}
