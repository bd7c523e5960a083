using System.Globalization;
using System.Text;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>
/// Levels as pictures in text. The first line is the level's name. Then come slices from front to back, as the
/// player first sees them, with an empty line between: every sign is a block and shows where it leaves.
/// "^ v &lt; &gt;" are up, down, left and right, "o" comes towards the player, "x" goes away, "." is air.
/// "at x y z" moves the lowest front left cell off (0, 0, 0). Bigger blocks follow one a line:
/// "+ Linked3 at x y z turn x y z".
/// </summary>
public static class LevelText
{
    const string Signs = "><^vxo";

    // How a block of one cell stands when it leaves along each of the six directions.
    static readonly Vector3Int[] turns =
    [
        new(0, 1, 0),
        new(0, 3, 0),
        new(3, 0, 0),
        new(1, 0, 0),
        new(0, 0, 0),
        new(0, 2, 0),
    ];

    /// <summary>Reads a level; <paramref name="level"/> names it in the message when the text is wrong.</summary>
    public static BlockData[] Read(string level, string text)
    {
        var reader = new LevelTextReader(level);
        foreach (var line in text.Split('\n').Skip(1))
            reader.ReadLine(line.TrimEnd());
        return reader.Finish();
    }

    public static string Write(string name, IReadOnlyList<BlockData> blocks)
    {
        var small = blocks.Where(IsSign).ToDictionary(block => block.Position);
        var text = new StringBuilder(name).Append('\n');
        if (small.Count > 0)
            WriteSlices(text, small);
        WriteOneByOne(text, blocks.Where(block => !IsSign(block)));
        return text.ToString();
    }

    /// <summary>Without pictures, for levels in which the order of the blocks matters.</summary>
    public static string WriteInOrder(string name, IEnumerable<BlockData> blocks)
    {
        var text = new StringBuilder(name).Append('\n');
        WriteOneByOne(text, blocks);
        return text.ToString();
    }

    static void WriteOneByOne(StringBuilder text, IEnumerable<BlockData> blocks)
    {
        foreach (var block in blocks)
            text.Append(CultureInfo.InvariantCulture, $"+ {block.BlockType} at ")
                .Append(Numbers(block.Position))
                .Append(" turn ")
                .Append(Numbers(block.SnappedEulerRotation))
                .Append(block.ModelOverride > 0 ? $" model {block.ModelOverride}" : "")
                .Append('\n');
    }

    /// <summary>The block that a sign stands for, or null when it stands for none.</summary>
    internal static BlockData? FromSign(char sign, Vector3Int cell) =>
        Signs.IndexOf(sign) is >= 0 and var way
            ? new BlockData(cell, BlockType.Fwd1X1, turns[way])
            : null;

    /// <summary>A block of one cell that leaves in the given one of the six directions.</summary>
    public static BlockData SmallBlock(Vector3Int cell, int way) =>
        new(cell, BlockType.Fwd1X1, turns[way]);

    static void WriteSlices(StringBuilder text, Dictionary<Vector3Int, BlockData> blocks)
    {
        var box = blocks.Keys.GetBounds();
        if (box.Min != Vector3Int.Zero)
            text.Append("at ").Append(Numbers(box.Min)).Append('\n');
        for (var z = box.Min.Z; z <= box.Max.Z; z++)
        {
            text.Append('\n');
            for (var y = box.Max.Y; y >= box.Min.Y; y--)
            {
                for (var x = box.Min.X; x <= box.Max.X; x++)
                    text.Append(
                        blocks.TryGetValue(new(x, y, z), out var block) ? ToSign(block) : '.'
                    );
                text.Append('\n');
            }
        }
    }

    static bool IsSign(BlockData block) =>
        block is { BlockType: BlockType.Fwd1X1, ModelOverride: 0 };

    static char ToSign(BlockData block) =>
        Signs[Array.IndexOf(BlockService.Directions, BlockService.GetWorldMoveDirection(block))];

    static string Numbers(Vector3Int v) =>
        string.Create(CultureInfo.InvariantCulture, $"{v.X} {v.Y} {v.Z}");
}
