using SkiaSharp;
using Tormel.Game.Base.Themes;

namespace Tormel.Game.Base.Ui.Buttons;

/// <summary>A coloured face on a lip, with anything on it: texts, icons, prices.</summary>
public class UiButton : UiButtonBase, IGround
{
    const float TextShare = 0.42f;

    /// <summary>What stands on the face, from left to right.</summary>
    public Row Face { get; } = new() { Spacing = 20 };

    /// <summary>Corner radius; 0 = by its height.</summary>
    public float Radius { get; init; }

    /// <summary>Free room at both sides of the face; null = by its height.</summary>
    public float? Inset { get; init; }

    /// <summary>Its text is as large as suits the height that it was given.</summary>
    public bool SizesText { get; init; }

    /// <summary>The text on it, if there is one.</summary>
    public UiLabel? Label { get; private set; }

    public string Text
    {
        get => Label?.Text ?? "";
        set => Label!.LocalizeTextKey = value;
    }

    public UiButton(params ReadOnlySpan<Element> face)
        : base("button")
    {
        Face.SetParent(this, keepWorld: false);
        Face.AnchorMin = Vector2.Zero;
        Face.AnchorMax = Vector2.One;
        foreach (var element in face)
        {
            element.SetParent(Face, keepWorld: false);
            Label ??= element as UiLabel;
        }
    }

    public IThemeConfig Theme => Tones.GroundOf(this)?.Theme ?? Configs.Theme;

    ButtonColors Colors => IsEnabledInHierarchy ? Style.Colors(Theme) : Theme.Off;

    public Color Ink => Colors.Text;

    public Color Ink2 => Ink;

    float Lip => Math.Min(16, Size.Y * 0.12f);

    protected override float Bleed => 64;

    protected override Vector2 Measure(float width) => Face.Needs() + new Vector2(96, 48);

    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Resized()
    {
        if (SizesText && HasFixedHeight)
            Label!.MaxSize = Size.Y * TextShare;
        FaceMoved();
    }

    protected override void FaceMoved()
    {
        var lip = Lip;
        Face.SizeDelta = new(-2 * (Inset ?? Math.Min(32, Size.Y * 0.2f)), -lip);
        Face.AnchoredPosition = new(0, lip / 2 - lip * 0.75f * Sunk);
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var radius = Radius > 0 ? Radius : Math.Min(64, Size.Y * 0.36f);
        ButtonFace.Draw(
            canvas,
            box,
            radius,
            Lip,
            Colors,
            new(Sunk, IsHovered, IsEnabledInHierarchy)
        );
        if (ShowsFocus)
            canvas.DrawFocus(box, radius);
    }
}
