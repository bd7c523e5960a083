/*
 * Lays its content out in a row on a rounded fill of the theme's well colour; a well asked of it
 * as ground gets the surface colour instead.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A sunken row on a card.</summary>
public sealed class Well : Row, IGround
{
    public float Radius { get; init; } = 44;

    // Sunken itself.
    Color IGround.Well => Configs.Theme.Surface;

    public Well(params ReadOnlySpan<Element> content)
    {
        CatchesPointer = true;
        Padding = new(48, 24);
        Spacing = 20;
        this.Put(content);
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), Radius, Configs.Theme.Well);
}
