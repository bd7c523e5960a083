using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A raised white card on its lip; what is on it stands from top to bottom.</summary>
public class Panel : Column, IGround
{
    public float Radius { get; init; } = 52;

    /// <summary>Height of the underside that shows below it.</summary>
    public float Lip { get; init; } = 10;

    /// <summary>How high it lies over the ground, for its shadow.</summary>
    public float Elevation { get; init; } = 0.5f;

    /// <summary>Height of its lower end that isn't there yet. What will stand on it keeps its place.</summary>
    public float RolledUp
    {
        get;
        set => SetLook(ref field, value);
    }

    public Panel(params ReadOnlySpan<Element> content)
    {
        CatchesPointer = true;
        Padding = new(48, 32);
        this.Put(content);
    }

    protected override float Bleed => 140 * Elevation;

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        var box = Shapes.Box(0, 0, Size.X, Size.Y - RolledUp);
        Shades.Panel(canvas, box, Radius, Elevation);
        canvas.FillBox(box with { Bottom = box.Bottom + Lip }, Radius, theme.Lip);
        canvas.FillBox(box, Radius, theme.Surface);
    }
}
