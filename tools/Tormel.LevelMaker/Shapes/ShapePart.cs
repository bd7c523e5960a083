/*
 * Builds one part of a shape by intersecting flat pictures: a cell is filled only where every
 * picture drawn for the part shows a block. ShapeText starts a picture, adds its rows and at the
 * end calls AddTo, which measures the box and asks FindColor about each cell in it. Apply then
 * changes the dictionary that the parts share, so their order counts: each works on what the
 * earlier ones left.
 */
using Tormel.Engine.Maths;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker.Shapes;

/// <summary>A piece of a shape, carved out of a box by pictures of its sides.</summary>
sealed class ShapePart(string kind)
{
    readonly Dictionary<string, List<string>> pictures = [];
    List<string> current = [];

    public Vector3Int Corner { get; set; }
    public int Thickness { get; set; } = 1;

    /// <summary>
    /// The new list is also the one AddRow fills from here on. Drawing the same side twice in one
    /// part throws.
    /// </summary>
    public void StartPicture(string side) => pictures.Add(side, current = []);

    public void AddRow(string row)
    {
        if (pictures.Count == 0)
            throw new FormatException($"\"{row}\" belongs to no picture.");
        current.Add(row);
    }

    public void AddTo(Dictionary<Vector3Int, int> cells)
    {
        if (pictures.Count == 0)
            return;
        var size = Measure();
        for (var x = 0; x < size.X; x++)
        for (var y = 0; y < size.Y; y++)
        for (var z = 0; z < size.Z; z++)
            if (FindColor(x, y, z) is { } ways)
                Apply(cells, Corner + new Vector3Int(x, y, z), ways);
    }

    void Apply(Dictionary<Vector3Int, int> cells, Vector3Int cell, int ways)
    {
        // Paint gets past the last condition only where a cell exists already, so it adds none,
        // while a part overwrites the colour it finds.
        if (kind == "cut")
            cells.Remove(cell);
        else if (kind == "part" || cells.ContainsKey(cell))
            cells[cell] = ways;
    }

    Vector3Int Measure()
    {
        var front = pictures.GetValueOrDefault("front");
        var side = pictures.GetValueOrDefault("side");
        var top = pictures.GetValueOrDefault("top");
        // Where two pictures show the same length the longer counts; FindColor takes what lies
        // beyond the shorter one as air.
        return new(
            Longest(WidthOf(front), WidthOf(top)),
            Longest(HeightOf(front), HeightOf(side)),
            Longest(WidthOf(side), HeightOf(top))
        );
    }

    /// <summary>A side that no picture shows is as long as the part is thick.</summary>
    int Longest(int a, int b) => Math.Max(a, b) is > 0 and var length ? length : Thickness;

    /// <summary>The ways out that give the cell its colour; null where a picture shows air.</summary>
    int? FindColor(int x, int y, int z)
    {
        int? found = null;
        foreach (var (side, picture) in pictures)
        {
            // Rows are written from the top down, but y grows upwards and z backwards: with 5
            // rows, y = 0 reads row 4 and y = 4 reads row 0.
            var (column, row) = side switch
            {
                "front" => (x, picture.Count - 1 - y),
                "side" => (z, picture.Count - 1 - y),
                _ => (x, picture.Count - 1 - z),
            };
            if (
                row < 0
                || row >= picture.Count
                || column >= picture[row].Length
                || picture[row][column] == '.'
            )
                return null;
            var ways = Hues.Of(picture[row][column]);
            // AllWays gives way to the next picture's colour; any other value stays, whatever
            // later pictures say.
            if (found is null or PeelingLevelGenerator.AllWays)
                found = ways;
        }
        return found;
    }

    static int WidthOf(List<string>? picture) => picture?.Max(row => row.Length) ?? 0;

    static int HeightOf(List<string>? picture) => picture?.Count ?? 0;
}
