using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A small pile of blocks on a square of sky: blue while there is something to do, green when all is won.</summary>
public sealed class PictureTile : Element
{
    readonly bool isDone;

    public PictureTile(string picture, bool isDone, float size = 152)
        : base("picture tile")
    {
        this.isDone = isDone;
        SizeDelta = new(size);
        this.Put(new Picture(picture) { SizeDelta = new(size * 1.06f) });
    }

    protected override void Draw(SKCanvas canvas)
    {
        var (top, bottom) = (Configs.Theme.IsDark(), isDone) switch
        {
            (false, false) => (0xDCEBFFu, 0xB3D2FFu),
            (false, true) => (0xD5F7EAu, 0xA9EBD3u),
            (true, false) => (0x4A5BB8u, 0x35429Au),
            (true, true) => (0x2C7F79u, 0x1E615Fu),
        };
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 36, Color.Hex(top), Color.Hex(bottom));
    }
}
