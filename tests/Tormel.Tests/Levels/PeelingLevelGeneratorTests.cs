/*
 * Generates levels from filled boxes of cells and judges them with the game's own checks. One test
 * sweeps many seeds and styles and lets LevelCheck look for a fault, the other compares average
 * difficulty ratings. The seed goes into RandomService, so a failing level can be generated again.
 */
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;
using Xunit;

namespace Tormel.Tests.Levels;

public class PeelingLevelGeneratorTests
{
    static Vector3Int[] Box(int x, int y, int z) =>
        [
            .. from a in Enumerable.Range(0, x)
            from b in Enumerable.Range(0, y)
            from c in Enumerable.Range(0, z)
            select new Vector3Int(a, b, c),
        ];

    [Fact]
    public void Every_generated_level_can_be_won()
    {
        BlockType[] big =
        [
            BlockType.Fwd1X2,
            BlockType.Linked3,
            BlockType.Fwd2X2,
            BlockType.Linked5,
        ];
        for (var seed = 0; seed < 200; seed++)
        {
            // Sizes run from 2 to 7 and choices from 1 to 12. Even seeds get the even sizes and
            // the big blocks, odd seeds the odd sizes and none.
            var size = 2 + seed % 6;
            var style = new PeelingStyle
            {
                Choices = 1 + seed % 12,
                BigBlocks = seed % 2 == 0 ? big : [],
            };
            var generator = new PeelingLevelGenerator(new RandomService(seed), style);
            var blocks = generator.Generate(Box(size, 3, size)).Blocks;
            Assert.Null(LevelCheck.FindFault(blocks));
            // Without big blocks each block fills one cell, so the box must be full: seed 1 has
            // size 3 and needs 27 blocks.
            if (seed % 2 == 1)
                Assert.Equal(size * 3 * size, blocks.Length);
        }
    }

    [Fact]
    public void More_choices_make_a_harder_level()
    {
        // Both rates use the same ten seeds, so the number of choices is what differs between
        // them.
        float Rate(int choices) =>
            Enumerable
                .Range(0, 10)
                .Average(seed =>
                    Difficulty
                        .Of(
                            new PeelingLevelGenerator(
                                new RandomService(seed),
                                new() { Choices = choices }
                            )
                                .Generate(Box(5, 5, 5))
                                .Blocks
                        )
                        .Rating
                );
        Assert.True(Rate(1) < Rate(20));
    }
}
