using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;
using Xunit;

namespace Tormel.Tests.Levels;

public class LevelGeneratorTests
{
    static readonly BlockType[] small = [BlockType.Fwd1X1];

    static Vector3Int[] Box(int x, int y, int z) =>
        [
            .. LevelGeneratorUtils.GetPositionsWithinBounds(
                Bounds.FromMinMax(default, new(x, y, z)),
                true
            ),
        ];

    [Theory]
    [InlineData(0, 3, true, 27), InlineData(0, 3, false, 26), InlineData(0, 2, false, 8)]
    [InlineData(-0.5f, 2.5f, true, 8), InlineData(2, 2, true, 0)]
    public void A_box_has_so_many_cells(float min, float max, bool filled, int count) =>
        Assert.Equal(
            count,
            LevelGeneratorUtils
                .GetPositionsWithinBounds(Bounds.FromMinMax(new(min), new(max)), filled)
                .Count
        );

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Each_generator_leaves_what_its_own_check_accepts(int seed)
    {
        ILevelGenerator[] generators =
        [
            new DefaultLevelGenerator(small, new RandomService(seed), true),
            new LegacyLevelGenerator(small, new RandomService(seed), true),
            new LinkedBlockLevelGenerator(new RandomService(seed), true),
        ];
        foreach (var generator in generators)
        {
            var blocks = generator.Generate(Box(5, 4, 2)).Blocks;
            Assert.InRange(blocks.Length, 20, 40);
            Assert.True(generator.IsSolvable(blocks));
            Assert.True(TormelLevelSolver.ValidateState(blocks));
            Assert.InRange(blocks.Count(block => block.BlockType.IsLinkedBlock()), 0, 2);
        }
    }

    [Fact]
    public void A_limit_ends_the_filling_and_a_seed_repeats_it()
    {
        BlockData[] Make(out int tries) =>
            TormelLevelGenerator
                .GetRandomLevel(Box(3, 3, 3), small, 3, new RandomService(5), true, out tries)
                .Blocks;
        Assert.Equal(3, Make(out var tries).Length);
        Assert.Equal(1, tries);
        Assert.Equal(Make(out _), Make(out _));
    }

    [Fact]
    public void A_long_block_never_fits_into_one_cell()
    {
        var random = new RandomService(1);
        var level = TormelLevelGenerator.GetRandomLevel(
            Box(1, 1, 1),
            [BlockType.Fwd1X2],
            0,
            random,
            true,
            out var tries
        );
        Assert.Empty(level.Blocks);
        Assert.Equal(5000, tries);
    }

    [Fact]
    public void Blocks_that_stand_still_are_kept_where_the_others_still_get_out()
    {
        var blocks = TormelLevelGenerator
            .GetRandomLevel(
                Box(2, 2, 1),
                [BlockType.Static1X1, BlockType.Fwd1X1],
                0,
                new RandomService(2),
                true,
                out _
            )
            .Blocks;
        Assert.True(TormelLevelSolver.IsSolvable(blocks, false));
    }

    [Fact]
    public void Small_blocks_fill_a_shell()
    {
        var blocks = UnitLevelGenerator
            .GetRandomLevel(
                Bounds.FromMinMax(default, new(3)),
                small,
                0,
                new RandomService(3),
                false,
                false,
                out _
            )
            .Blocks;
        Assert.Equal(26, blocks.Select(block => block.Position).Distinct().Count());
    }
}
