using Tormel.Game.Blocks.Rules;
using Tormel.LevelMaker.Shapes;

namespace Tormel.LevelMaker;

/// <summary>How well a level's blocks show the picture that its shape was drawn as.</summary>
static class Painting
{
    // A pile in one colour tells nothing of its ways out.
    const float MostOfOneHue = 0.3f;

    // Against a block whose colour belongs nowhere near.
    const float DetailWeight = 5;
    const float NextHueWeight = 0.2f;

    /// <summary>Blocks that spoil the picture; a detail, such as an eye, counts as much as many others.</summary>
    public static float ShareOfWrong(Shape shape, BlockData[] blocks) =>
        blocks.Sum(block => HowWrong(shape, block)) / blocks.Length;

    /// <summary>From 0 for a block in its own colour to 5 for a detail in another.</summary>
    public static float HowWrong(Shape shape, BlockData block)
    {
        var hues = shape.Cells[block.Position];
        var way = 1 << Array.IndexOf(BlockService.Directions, BlockService.GetForward(block));
        return (hues & way) != 0 ? 0
            : Hues.IsDetail(hues) ? DetailWeight
            : (Hues.NextTo(hues) & way) == 0 ? 1
            : NextHueWeight;
    }

    /// <summary>How much one colour prevails, among the blocks that nothing hides from the front.</summary>
    public static float Monotony(Shape shape, BlockData[] blocks)
    {
        var hues = blocks
            .Where(block => !shape.IsBehindOthers(block.Position))
            .CountBy(BlockService.GetForward)
            .Select(hue => (float)hue.Value)
            .ToArray();
        return MathF.Max(0, hues.Max() / hues.Sum() - MostOfOneHue);
    }

    /// <summary>Share of the blocks that have one of the two most frequent colours.</summary>
    public static float ShareOfTwoHues(BlockData[] blocks) =>
        (float)
            blocks
                .CountBy(BlockService.GetForward)
                .Select(hue => hue.Value)
                .OrderDescending()
                .Take(2)
                .Sum() / blocks.Length;
}
