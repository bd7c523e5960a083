using System.Globalization;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>Puts a level together line by line.</summary>
sealed class LevelTextReader(string level)
{
    readonly List<List<string>> slices = [];
    readonly List<BlockData> blocks = [];
    Vector3Int corner;
    bool inSlice;

    public void ReadLine(string line)
    {
        if (line.Length == 0)
            inSlice = false;
        else if (line.StartsWith("at ", StringComparison.Ordinal))
            corner = ReadCell(line.Split(' ').AsSpan(1), line);
        else if (line[0] == '+')
            blocks.Add(ReadBlock(line));
        else
            AddRow(line);
    }

    /// <summary>All blocks from the middle outwards: a shortened challenge keeps the first ones.</summary>
    public BlockData[] Finish()
    {
        for (var z = 0; z < slices.Count; z++)
        for (var row = 0; row < slices[z].Count; row++)
        for (var x = 0; x < slices[z][row].Length; x++)
            AddSign(slices[z][row][x], corner + new Vector3Int(x, slices[z].Count - 1 - row, z));

        var middle = blocks.Select(block => block.Position).GetCenter();
        return [.. blocks.OrderBy(block => Vector3.DistanceSquared(block.Position, middle))];
    }

    void AddRow(string row)
    {
        if (!inSlice)
            slices.Add([]);
        inSlice = true;
        slices[^1].Add(row);
    }

    void AddSign(char sign, Vector3Int cell)
    {
        if (sign == '.')
            return;
        blocks.Add(
            LevelText.FromSign(sign, cell) ?? throw Fault(cell, $"\"{sign}\" stands for no block")
        );
    }

    BlockData ReadBlock(string line)
    {
        var words = line.Split(' ');
        if (words.Length is not (10 or 12) || words[2] != "at" || words[6] != "turn")
            throw Fault(null, $"\"{line}\" should read \"+ Type at x y z turn x y z\"");
        var cell = ReadCell(words.AsSpan(3), line);
        if (!Enum.TryParse<BlockType>(words[1], out var type) || !Enum.IsDefined(type))
            throw Fault(cell, $"there is no block type \"{words[1]}\"");
        return new BlockData(cell, type, ReadCell(words.AsSpan(7), line))
        {
            ModelOverride = words.Length == 12 ? ReadNumber(words[11], line) : 0,
        };
    }

    Vector3Int ReadCell(ReadOnlySpan<string> words, string line) =>
        words.Length >= 3
            ? new(
                ReadNumber(words[0], line),
                ReadNumber(words[1], line),
                ReadNumber(words[2], line)
            )
            : throw Fault(null, $"\"{line}\" lacks a number");

    int ReadNumber(string word, string line) =>
        int.TryParse(
            word,
            NumberStyles.AllowLeadingSign,
            CultureInfo.InvariantCulture,
            out var number
        )
            ? number
            : throw Fault(null, $"\"{word}\" in \"{line}\" is no number");

    LevelFormatException Fault(Vector3Int? cell, string reason) =>
        new(level, new LevelFault(cell, reason));
}
