using Tormel.Game.Blocks.Interface;
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Camera;

/// <summary>
/// Where the builder's world is on the screen. The board fills the column from side to side, with a bit of its island's edge
/// around it, and can be moved up and down.
/// </summary>
public static class BoardCamera
{
    /// <summary>Of a cell, on each side of the board.</summary>
    const float Edge = 0.25f;

    /// <summary>Free pixels at the foot of the screen.</summary>
    const float Foot = 150;

    const float RowsBehindButtons = 1.5f;
    const float GlideTime = 0.5f;

    public static float PixelsPerCell(BrisquellContext builder) =>
        Screen.ColumnWidth / (builder.loadedBoard.Value.Width + 2 * Edge);

    public static float PixelsPerUnit(BrisquellContext builder) =>
        PixelsPerCell(builder) / GridService.GridElementSize;

    /// <summary>The middle of the first cell, while the foot of the board is seen.</summary>
    public static Vector2 Origin(BrisquellContext builder) =>
        new Vector2(Edge + 0.5f, Configs.BrisquellBoard.GridBottomOffset + 0.5f)
            * PixelsPerCell(builder)
        + new Vector2(0, Foot);

    /// <summary>The same, wherever the player has moved the board.</summary>
    public static Vector2 OriginNow(BrisquellContext builder) =>
        Origin(builder) - new Vector2(0, builder.cameraScroll.Value * PixelsPerUnit(builder));

    public static Vector3 WorldToScreen(BrisquellContext builder, Vector3 place) =>
        new(OriginNow(builder) + new Vector2(place.X, place.Y) * PixelsPerUnit(builder), 0);

    public static Vector3 ScreenToWorld(BrisquellContext builder, Vector2 point) =>
        new(
            (point - Origin(builder)) / PixelsPerUnit(builder)
                + new Vector2(0, builder.cameraScroll.Value),
            0
        );

    /// <summary>How far up the board can be followed; 0 for one that fits on the screen.</summary>
    public static float ScrollLimit(BrisquellContext builder)
    {
        var config = Configs.BrisquellBoard;
        var rows =
            config.GridBottomOffset + builder.loadedBoard.Value.Height + config.GridTopOffset;
        // There the buttons lie over the board: its last rows can be moved out from below them.
        if (!WindowForm.IsWide)
            rows += RowsBehindButtons;
        var seen = (Screen.ColumnHeight - Foot) / PixelsPerCell(builder);
        return Math.Max(0, rows - seen) * GridService.GridElementSize;
    }

    public static void ScrollBy(BrisquellContext builder, float way) =>
        builder.ReplaceCameraScroll(
            Math.Clamp(builder.cameraScroll.Value + way, 0, ScrollLimit(builder))
        );

    /// <summary>The same, so that the player can follow it.</summary>
    public static Timeline Glide(BrisquellContext builder, float way)
    {
        var last = 0f;
        return Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Float(0, way, GlideTime, Scroll).By(Ease.InOutSine));

        void Scroll(float now)
        {
            if (builder.hasLoadedBoard)
                ScrollBy(builder, now - last);
            last = now;
        }
    }
}
