using System.Runtime.CompilerServices;
using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Stage;

/// <summary>The island that a board lies on: tiles, water, hills and the deck for waiting crates. Drawn anew only when it changes.</summary>
sealed class GroundView(Contexts contexts) : Element("ground")
{
    /// <summary>All sizes below are those of a board with cells so wide.</summary>
    const float Cell = 166;
    const float Edge = 34;

    readonly BrisquellContext builder = contexts.brisquell;
    readonly Group<BrisquellEntity> tiles = contexts.brisquell.GetGroup(BrisquellMatcher.Tile);
    readonly Group<BrisquellEntity> platforms = contexts.brisquell.GetGroup(
        BrisquellMatcher.Platform
    );
    readonly Group<BrisquellEntity> raised = contexts.brisquell.GetGroup(BrisquellMatcher.Elevated);
    int seen;

    int Columns => builder.loadedBoard.Value.Width;
    int Rows => builder.loadedBoard.Value.Height;

    protected override float Bleed => 400;

    /// <summary>Draws itself again if anything was built.</summary>
    public void Refresh()
    {
        var now = HashCode.Combine(
            RuntimeHelpers.GetHashCode(builder.loadedBoard.Value),
            tiles.Count,
            platforms.Count,
            raised.Count
        );
        if (now == seen)
            return;
        seen = now;
        var cell = BoardCamera.PixelsPerCell(builder);
        this.PivotAt(0, 0);
        Anchor = Vector2.Zero;
        AnchoredPosition = new(-cell / 2);
        LocalScale = new(cell / Cell, cell / Cell, 1);
        SizeDelta = new Vector2(Columns, Rows) * Cell;
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (!builder.hasLoadedBoard)
            return;
        var isNight = builder.loadedBoard.Value.IsNight;
        DrawDeck(canvas);
        DrawIsland(canvas, GroundColors.IslandOf(isNight));
        WaterPainter.Draw(canvas, contexts, CornerOf, Cell, GroundColors.SeaOf(isNight));
        // From back to front, so that hills hide what is behind them.
        for (var y = Rows - 1; y >= 0; y--)
        for (var x = 0; x < Columns; x++)
            if (builder.GetEntityWithTilePosition(new(x, y)) is { } tile)
                DrawTile(canvas, tile, GroundColors.IslandOf(isNight));
    }

    /// <summary>The upper left corner of a cell.</summary>
    SKPoint CornerOf(Vector2Int cell) => new(cell.X * Cell, (Rows - 1 - cell.Y) * Cell);

    void DrawDeck(SKCanvas canvas)
    {
        var (foot, width) = (Rows * Cell, Columns * Cell);
        var deck = Shapes.Box(-4, foot - 20, width + 8, 214);
        Shade(canvas, deck, 40, 40, 50, 0.3f);
        canvas.FillBox(deck with { Bottom = deck.Bottom + 18 }, 40, GroundColors.Hex(0x8A5530));
        canvas.FillBox(deck, 40, GroundColors.Hex(0xB8763A));
        const int planks = 10;
        var plank = (width - 16) / planks;
        for (var i = 0; i < planks; i++)
            canvas.FillBox(
                Shapes.Box(8 + i * plank, foot - 10, plank - 5, 192),
                14,
                GroundColors.Hex(0xEDBB7C),
                GroundColors.Hex(0xDCA362)
            );
    }

    void DrawIsland(SKCanvas canvas, GroundColors.Island colors)
    {
        var (foot, width) = (Rows * Cell, Columns * Cell);
        var island = Shapes.Box(-Edge, -Edge, width + 2 * Edge, foot + 2 * Edge - 4);
        Shade(canvas, island, 70, 46, 46, 0.34f);
        canvas.FillBox(island.Moved(0, 46), 70, colors.DeepSoil);
        canvas.FillBox(island.Moved(0, 26), 70, colors.Soil);
        canvas.FillBox(island, 70, colors.Edge, colors.EdgeFoot);
        foreach (var x in (ReadOnlySpan<float>)[0.35f, 1.6f, 3.3f, 4.7f, 5.6f])
            if (x < Columns)
                canvas.FillBox(
                    Shapes.Box(x * Cell, foot + 48, 46, 13),
                    6,
                    colors.DeepSoil.WithAlpha(0.8f)
                );
    }

    void DrawTile(SKCanvas canvas, BrisquellEntity tile, GroundColors.Island island)
    {
        var cell = tile.tilePosition.Value;
        var corner = CornerOf(cell);
        if (tile.hasPlatform)
        {
            DrawPlatform(canvas, corner);
            return;
        }
        if (tile.isWater)
            return;
        var colors = GroundColors.TileOf(tile.tile.Value);
        var isLight = (cell.X + cell.Y) % 2 == 0;
        if (tile.hasElevated)
        {
            DrawHill(canvas, tile, corner, colors, isLight, island);
            return;
        }
        var box = Shapes.Box(corner.X + 3, corner.Y + 3, Cell - 6, Cell - 6);
        canvas.FillBox(box.Moved(0, 9), 26, colors.Lip);
        FillTop(canvas, box, colors, isLight);
    }

    static void FillTop(SKCanvas canvas, SKRect box, GroundColors.Tile colors, bool isLight) =>
        canvas.FillBox(
            box,
            26,
            isLight ? colors.Top : colors.Top2,
            isLight ? colors.Face : colors.Face2
        );

    /// <summary>A plateau: one wall of soil below, its tiles close together.</summary>
    void DrawHill(
        SKCanvas canvas,
        BrisquellEntity tile,
        SKPoint corner,
        GroundColors.Tile colors,
        bool isLight,
        GroundColors.Island island
    )
    {
        var rise =
            tile.elevated.Offset
            * Configs.Brisquell.ElevationFactorForTiles
            * Cell
            / GridService.GridElementSize;
        var wall = Shapes.Box(corner.X + 1, corner.Y + 30 - rise, Cell - 2, Cell - 33 + rise);
        if (LevelAt(tile.tilePosition.Value + new Vector2Int(0, -1)) < tile.elevated.Level)
            Shade(canvas, wall, 26, 16, 22, 0.3f);
        canvas.FillBox(wall, 20, island.DeepSoil);
        canvas.FillBox(wall with { Bottom = wall.Bottom - 9 }, 20, island.Wall, island.WallFoot);
        var top = Shapes.Box(corner.X + 1, corner.Y + 3 - rise, Cell - 2, Cell - 4);
        canvas.FillBox(top.Moved(0, 10), 24, colors.Lip);
        FillTop(canvas, top, colors, isLight);
    }

    int LevelAt(Vector2Int cell) => GridService.ElevationLevelForTile(builder, cell);

    static void DrawPlatform(SKCanvas canvas, SKPoint corner)
    {
        var box = Shapes.Box(corner.X + 10, corner.Y + 24, Cell - 20, Cell - 38);
        Shade(canvas, box, 20, 14, 16, 0.3f);
        canvas.FillBox(box.Moved(0, 14), 20, GroundColors.Hex(0x8A5530));
        canvas.FillBox(box, 20, GroundColors.Hex(0xB8763A));
        for (var i = 0; i < 4; i++)
            canvas.FillBox(
                Shapes.Box(box.Left + 4 + i * 34.8f, box.Top + 4, 32, box.Height - 8),
                9,
                GroundColors.Hex(0xF2C88C),
                GroundColors.Hex(0xDCA362)
            );
    }

    static void Shade(
        SKCanvas canvas,
        SKRect box,
        float radius,
        float drop,
        float blur,
        float strength
    ) => new Shadow(drop, blur, GroundColors.Hex(0x0B3E6A, strength)).Draw(canvas, box, radius);
}
