using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>Cells of water that lie beside each other flow together.</summary>
static class WaterPainter
{
    public static void Draw(
        SKCanvas canvas,
        Contexts contexts,
        Func<Vector2Int, SKPoint> cornerOf,
        float cell,
        GroundColors.Sea colors
    )
    {
        HashSet<Vector2Int> water = [];
        var kinds = Configs.BrisquellBoardObject.Water.WaterTiles;
        foreach (var tile in contexts.brisquell.GetGroup(BrisquellMatcher.Tile))
            if (kinds.Contains(tile.tile.Value))
                water.Add(tile.tilePosition.Value);
        Fill(0, colors.Shore);
        Fill(14, colors.Foam);
        Fill(22, colors.Water);

        void Fill(float drop, Color color)
        {
            foreach (var place in water)
            {
                var (x, y) = (cornerOf(place).X, cornerOf(place).Y);
                canvas.FillBox(
                    Shapes.Box(x + 3, y + 3 + drop, cell - 6, cell - 3 - drop),
                    30,
                    color
                );
                var right = water.Contains(place + new Vector2Int(1, 0));
                var below = water.Contains(place + new Vector2Int(0, -1));
                if (right)
                    canvas.FillBox(
                        Shapes.Box(x + cell / 2, y + 3 + drop, cell, cell - 3 - drop),
                        0,
                        color
                    );
                if (below)
                    canvas.FillBox(Shapes.Box(x + 3, y + cell / 2, cell - 6, cell), 0, color);
                if (right && below && water.Contains(place + new Vector2Int(1, -1)))
                    canvas.FillBox(Shapes.Box(x + cell / 2, y + cell / 2, cell, cell), 0, color);
            }
        }
    }
}
