using SkiaSharp;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Stage;

/// <summary>Shows which cell the keys are on.</summary>
sealed class CellRing : Element
{
    /// <summary>
    /// The board scrolls so that the ring stays between these heights of the screen. In a narrow window there are buttons above.
    /// </summary>
    const float Lowest = 330;
    static float Highest => WindowForm.IsWide ? 1500 : 1140;

    readonly BrisquellContext builder;

    public Vector2Int Cell { get; private set; } = new(2, 1);

    public bool IsShown { get; set; }

    /// <summary>The middle of the cell on the screen.</summary>
    public Vector2 Point
    {
        get
        {
            var place = BoardCamera.WorldToScreen(
                builder,
                GridService.GridToWorldWithElevation(builder, Cell)
            );
            return new(place.X, place.Y);
        }
    }

    public CellRing(BrisquellContext builder)
        : base("cell ring")
    {
        this.builder = builder;
        Anchor = Vector2.Zero;
        Active = false;
    }

    /// <summary>False at the edge of the board.</summary>
    public bool Go(Vector2Int way)
    {
        var next = Cell + way;
        if (!GridService.IsLegalGridArea(builder, next.X, next.Y, 1, 1))
            return false;
        Cell = next;
        var height = Point.Y;
        var missing = height - Math.Clamp(height, Lowest, Highest);
        if (missing != 0)
            BoardCamera.ScrollBy(builder, missing / BoardCamera.PixelsPerUnit(builder));
        return true;
    }

    public void Refresh()
    {
        // The next board can be smaller.
        var board = builder.loadedBoard.Value;
        Cell = new(Math.Min(Cell.X, board.Width - 1), Math.Min(Cell.Y, board.Height - 1));
        Active = IsShown;
        if (!IsShown)
            return;
        var cell = BoardCamera.PixelsPerCell(builder);
        SizeDelta = new(cell);
        var rise = GridService.ElevationOffsetForTile(builder, Cell);
        AnchoredPosition =
            (Vector2)Cell * cell + new Vector2(0, rise * BoardCamera.PixelsPerUnit(builder));
    }

    protected override float Bleed => 12;

    /// <summary>White with a dark rim: it has to be seen on grass, sand, marble and clouds.</summary>
    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y).Inset(4);
        canvas.DrawRoundRect(box, 30, 30, Paints.Line(Color.Hex(0x2A2257), 18));
        canvas.DrawRoundRect(box, 30, 30, Paints.Line(Color.White, 9));
    }
}
