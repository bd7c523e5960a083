/*
 * Turns a finished shape into another by rearranging its cells or building something around them.
 * Apply looks the kind up, moves the shape to the origin and hands its cells and size to the
 * function found. The kinds are put together from three helpers: Move maps each cell to a new
 * place, Fill makes a box from a colour rule, and Join lays one set of cells over another. Results
 * may reach below zero; the next call of Apply moves them back to the origin.
 */
using Tormel.Engine.Maths;
using Cells = System.Collections.Generic.Dictionary<Tormel.Engine.Maths.Vector3Int, int>;

namespace Tormel.LevelMaker.Shapes;

/// <summary>
/// Makes another shape out of one that stands: "heart+crossed" or "sponge+open+plinth". What a variation adds has
/// colours that set the shape off.
/// </summary>
static class ShapeVariations
{
    /// <summary>
    /// Counts the beam on top as well, so the opening under it is 3 high.
    /// </summary>
    const int GateHeight = 4;
    const int PillarWidth = 2;
    /// <summary>
    /// From one bar to the next, which leaves two cells free between them.
    /// </summary>
    const int BarDistance = 3;

    // Each gets the shape's cells, the lowest front left corner at (0, 0, 0), and its size.
    static readonly Dictionary<string, Func<Cells, Vector3Int, Cells>> kinds = new()
    {
        ["twins"] = (cells, size) => Join(cells, Move(cells, c => new(2 * size.X - c.X, c.Y, c.Z))),
        ["tower"] = (cells, size) => Join(cells, Move(cells, c => new(c.X, c.Y + size.Y + 1, c.Z))),
        ["layers"] = (cells, _) => Move(cells, c => new(c.X, c.Y + c.Y / 2, c.Z)),
        ["halves"] = (cells, size) =>
            Move(cells, c => new(2 * c.X < size.X ? c.X : c.X + 2, c.Y, c.Z)),
        ["crossed"] = (cells, size) =>
            Join(cells, Move(cells, c => Turn(c, (size.X - size.Z) / 2))),
        ["lying"] = (cells, size) => Move(cells, c => new(c.X, size.Z - 1 - c.Z, c.Y)),
        ["double"] = (cells, size) =>
            Fill(Vector3Int.Zero, size * 2 - Vector3Int.One, c =>
                cells.GetValueOrDefault(new(c.X / 2, c.Y / 2, c.Z / 2))
            ),
        ["open"] = (cells, size) =>
            cells
                .Where(cell => !IsFrontCorner(cell.Key, size))
                .ToDictionary(cell => cell.Key, cell => cell.Value),
        ["stencil"] = CutOutOfPlate,
        ["framed"] = AddFrame,
        ["arch"] = AddGate,
        ["plinth"] = (cells, size) =>
            Join(cells, Fill(new(-1, -1, -1), new(size.X, -1, size.Z), _ => Contrast(cells))),
        ["caged"] = AddBars,
        ["ring"] = PlaceInRing,
    };

    public static Shape Apply(Shape shape, string kind)
    {
        if (!kinds.TryGetValue(kind, out var vary))
            throw new FormatException($"\"{kind}\" is no variation of a shape.");
        var box = shape.Cells.Keys.GetBounds();
        var cells = shape.Cells.ToDictionary(cell => cell.Key - box.Min, cell => cell.Value);
        // The kinds take size as a number of cells, with the last one at size - 1, while the
        // bounds measure from the lowest cell to the highest; hence the added one.
        return shape with { Cells = vary(cells, box.Size + Vector3Int.One) };
    }

    /// <summary>A plate with a hole in this shape. The hole has a rim, else nobody sees what it shows.</summary>
    static Cells CutOutOfPlate(Cells cells, Vector3Int size)
    {
        // Depth is dropped: a place belongs to the hole if any cell of the shape lies there,
        // however far back.
        var outline = cells.Keys.Select(c => (c.X, c.Y)).ToHashSet();
        var (rim, plate) = IsWarm(cells) ? (Hues.Warm, Hues.Cool) : (Hues.Cool, Hues.Warm);
        // The box reaches one cell past the shape on each side so that the rim fits: a shape of 5
        // by 5 gets a plate of 7 by 7, two cells deep.
        return Fill(new(-1, -1, 0), new(size.X, size.Y, 1), c => outline.Contains((c.X, c.Y)) ? 0
            : IsAtHole(c) ? rim
            : plate);

        // Only the four direct neighbours count, so the rim leaves out cells that touch the hole
        // just at a corner.
        bool IsAtHole(Vector3Int c) =>
            outline.Contains((c.X - 1, c.Y))
            || outline.Contains((c.X + 1, c.Y))
            || outline.Contains((c.X, c.Y - 1))
            || outline.Contains((c.X, c.Y + 1));
    }

    static Cells AddFrame(Cells cells, Vector3Int size)
    {
        // Starting at -2 leaves one cell of air between shape and frame. The frame is one cell
        // deep and stands in the middle: at z = 2 for a depth of 5.
        var min = new Vector3Int(-2, -2, size.Z / 2);
        var max = new Vector3Int(size.X + 1, size.Y + 1, size.Z / 2);
        return Join(
            cells,
            Fill(min, max, c =>
                c.X == min.X || c.X == max.X || c.Y == min.Y || c.Y == max.Y ? Contrast(cells) : 0
            )
        );
    }

    /// <summary>
    /// The gate stands below the shape, from y = -4 to -1, with the beam in the top row. A width of
    /// 7 gives pillars at x = 0, 1, 5 and 6; a width of 4 or less leaves no opening. It is at least
    /// two cells deep, even under a flat shape.
    /// </summary>
    static Cells AddGate(Cells cells, Vector3Int size) =>
        Join(
            cells,
            Fill(new(0, -GateHeight, 0), new(size.X - 1, -1, Math.Max(2, size.Z) - 1), c =>
                c.Y == -1 || c.X < PillarWidth || c.X >= size.X - PillarWidth ? Contrast(cells) : 0
            )
        );

    static Cells AddBars(Cells cells, Vector3Int size)
    {
        // One cell of air stays free at the sides, front and back, but the top and bottom edges
        // lie right above and below the shape's height.
        var min = new Vector3Int(-2, -1, -2);
        var max = new Vector3Int(size.X + 1, size.Y, size.Z + 1);
        return Join(cells, Fill(min, max, c => IsBar(c) ? Contrast(cells) : 0));

        bool IsBar(Vector3Int c)
        {
            var onSide = c.X == min.X || c.X == max.X;
            var onFront = c.Z == min.Z || c.Z == max.Z;
            var isAtEnd = c.Y == min.Y || c.Y == max.Y;
            // Corner posts come first, since the count from min need not end on one: for a width
            // of 5, x runs from -2 to 6 with bars at -2, 1 and 4, and the post at 6 closes the
            // row.
            return onSide && onFront
                || onSide && (isAtEnd || (c.Z - min.Z) % BarDistance == 0)
                || onFront && (isAtEnd || (c.X - min.X) % BarDistance == 0);
        }
    }

    /// <summary>Four of them around a place in the middle.</summary>
    static Cells PlaceInRing(Cells cells, Vector3Int size)
    {
        // The four stand along the edges of a square from 0 to last, and each quarter turn maps
        // that square onto itself. A shape 5 wide and 2 deep has gap 3 and last 10: the first
        // fills x 3 to 7 and z 0 to 1, the next x 0 to 1 and z 3 to 7. The spare cell in gap keeps
        // neighbours from touching at the corners.
        var gap = size.Z + 1;
        var last = 2 * gap + size.X - 1;
        var side = Move(cells, c => new(c.X + gap, c.Y, c.Z));
        var all = side;
        for (var i = 0; i < 3; i++)
        {
            side = Move(side, c => new(c.Z, c.Y, last - c.X));
            all = Join(all, side);
        }
        return all;
    }

    /// <summary>
    /// Swaps x and z around the middle of the shape. With 7 wide and 3 deep the shift is 2, so z 0
    /// to 2 becomes x 2 to 4, and x 0 to 6 becomes z -2 to 4.
    /// </summary>
    static Vector3Int Turn(Vector3Int c, int shift) => new(shift + c.Z, c.Y, c.X - shift);

    /// <summary>
    /// The upper right eighth at the front. With an odd size the middle column and row stay: of 5,
    /// only x = 3 and 4 count.
    /// </summary>
    static bool IsFrontCorner(Vector3Int c, Vector3Int size) =>
        2 * c.X >= size.X && 2 * c.Y >= size.Y && 2 * c.Z < size.Z;

    /// <summary>Cool colours around a warm shape, warm ones around a cool one.</summary>
    static int Contrast(Cells cells) => IsWarm(cells) ? Hues.Cool : Hues.Warm;

    /// <summary>
    /// At a tie the shape counts as cool, so Contrast answers with warm colours.
    /// </summary>
    static bool IsWarm(Cells cells) => 2 * cells.Values.Count(Hues.IsWarm) > cells.Count;

    /// <summary>A box, each cell in the colours given for it; 0 stands for air.</summary>
    static Cells Fill(Vector3Int min, Vector3Int max, Func<Vector3Int, int> colors)
    {
        var cells = new Cells();
        for (var x = min.X; x <= max.X; x++)
        for (var y = min.Y; y <= max.Y; y++)
        for (var z = min.Z; z <= max.Z; z++)
            if (colors(new(x, y, z)) is > 0 and var hues)
                cells.Add(new(x, y, z), hues);
        return cells;
    }

    /// <summary>
    /// The mapping must send no two cells to the same place, or ToDictionary throws.
    /// </summary>
    static Cells Move(Cells cells, Func<Vector3Int, Vector3Int> to) =>
        cells.ToDictionary(cell => to(cell.Key), cell => cell.Value);

    /// <summary>Both in one; where they meet the first shows.</summary>
    static Cells Join(Cells first, Cells second)
    {
        // Writing into a copy leaves both arguments as they were; PlaceInRing goes on turning the
        // side it has just joined.
        var all = new Cells(second);
        foreach (var (cell, hues) in first)
            all[cell] = hues;
        return all;
    }
}
