using SkiaSharp;

namespace Tormel.Game.Ui.Buttons;

/// <summary>A picture that can be pressed: it shrinks under the finger.</summary>
public sealed class PictureButton : UiButtonBase
{
    const float Paleness = 0.45f;

    public Picture Picture { get; }

    public PictureButton(string picture, float size, Action click)
        : base("picture button")
    {
        SizeDelta = new(size);
        Picture = new(picture);
        Picture.Fill();
        this.Put(Picture);
        Add(new OnPressedAnim());
        AddClickListener(_ => click());
    }

    protected override float Bleed => 24;

    protected override void EnabledChanged()
    {
        base.EnabledChanged();
        Picture.Alpha = IsEnabledInHierarchy ? 1 : Paleness;
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        if (IsHovered && RespondsToInteraction)
            canvas.Glow(new(box.MidX, box.MidY), Size.X * 0.6f, Color.White.WithAlpha(0.35f));
        if (ShowsFocus)
            canvas.DrawFocus(box, Size.X / 4, 8);
    }
}
