using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Levels;

public class LevelTextTests
{
    [Fact]
    public void A_written_level_reads_the_same()
    {
        BlockData[] blocks =
        [
            LevelText.SmallBlock(new(-5, -8, 1), 0),
            LevelText.SmallBlock(new(-4, -8, 1), 5),
            LevelText.SmallBlock(new(-4, -7, 2), 2),
            new(new(3, 1, 2), BlockType.Linked3, new(0, 1, 2)),
            new(new(0, 0, 0), BlockType.Fwd1X1, new(0, 0, 0)) { ModelOverride = 2 },
        ];

        var text = LevelText.Write("Steps", blocks);
        var again = LevelText.Read("Steps", text);

        Assert.Contains("at -5 -8 1\n\n..\n>o\n\n.^\n..\n", text);
        Assert.Equal(blocks.ToHashSet(), again.ToHashSet());
        Assert.Equal(2, again.Single(block => block.Position == Vector3Int.Zero).ModelOverride);
    }

    [Theory]
    [InlineData("\n>?", "level 7, cell (1, 0, 0): \"?\" stands for no block")]
    [InlineData(
        "\n>\n+ Fwd1X3 at 4 0 1 turn 0 0 0",
        "level 7, cell (4, 0, 1): there is no block type \"Fwd1X3\""
    )]
    [InlineData(
        "\n>\n+ Fwd1X1 at 4 0 turn 0 0 0",
        "level 7, \"+ Fwd1X1 at 4 0 turn 0 0 0\" should read \"+ Type at x y z turn x y z\""
    )]
    [InlineData("at 1 x 0", "level 7, \"x\" in \"at 1 x 0\" is no number")]
    [InlineData(
        "\n.>\n+ Linked3 at 3 0 0 turn 0 2 0",
        "level 7, cell (1, 0, 0): two blocks stand here"
    )]
    [InlineData(
        "\n>\n+ Static1X1 at 2 2 0 turn 0 0 0",
        "level 7, cell (2, 2, 0): a Static1X1 block can never leave"
    )]
    [InlineData(
        "\n>\n+ Custom at 2 2 0 turn 0 0 0",
        "level 7, cell (2, 2, 0): a Custom block has no shape"
    )]
    [InlineData(
        "\n>\n+ Fwd1X1 at 0 0 29 turn 0 0 0",
        "level 7, cell (0, 0, 29): the pile is 30 cells wide, and 29 is the most"
    )]
    [InlineData(
        "at 2000000000 0 0\n\n>",
        "level 7, cell (2000000000, 0, 0): it lies more than 100 cells from the middle"
    )]
    [InlineData("\n>.<^", "level 7, cell (2, 0, 0): this block can never get out")]
    [InlineData("", "level 7, the level has no blocks")]
    public void Bad_levels_are_refused_by_name_cell_and_reason(string text, string message)
    {
        var error = Assert.Throws<LevelFormatException>(() =>
        {
            var blocks = LevelText.Read("level 7", "Name\n" + text);
            if (LevelCheck.FindFault(blocks) is { } fault)
                throw new LevelFormatException("level 7", fault);
        });
        Assert.Equal(message, error.Message);
    }
}
