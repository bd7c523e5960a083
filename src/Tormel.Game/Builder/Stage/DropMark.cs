using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Stage;

/// <summary>Lights up the cell that a dragged thing would land on.</summary>
sealed class DropMark : Element
{
    public DropMark()
        : base("drop mark")
    {
        Anchor = Pivot = Vector2.Zero;
        Active = false;
    }

    public void Refresh(BrisquellContext builder)
    {
        Active = false;
        if (builder.draggedBoardObjectEntity is not { hasObjectId: true } dragged)
            return;
        var target = GridService.CellSeenAt(builder, dragged.brisquellPosition3.Value);
        var size = builder.configMap.BoardObjectConfigs[dragged.objectId.Value].Size;
        if (
            !GridService.IsInteractableGridArea(builder, target.X, target.Y, size.X, size.Y)
            || !GridService.IsTileAvailable(builder, target.X, target.Y)
        )
            return;
        Active = true;
        var cell = BoardCamera.PixelsPerCell(builder);
        var rise = GridService.ElevationOffsetForTile(builder, target);
        SizeDelta = (Vector2)size * cell;
        AnchoredPosition =
            new Vector2(target.X - 0.5f, target.Y - 0.5f) * cell
            + new Vector2(0, rise * BoardCamera.PixelsPerUnit(builder));
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y).Inset(5);
        canvas.FillBox(box, 26, Color.White.WithAlpha(0.45f));
        canvas.DrawRoundRect(box.Inset(4), 22, 22, Paints.Line(Color.White, 8));
    }
}
