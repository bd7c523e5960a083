using SkiaSharp;
using Tormel.Desktop.Rendering;
using Tormel.Engine.Interface;

namespace Tormel.Desktop.Window;

/// <summary>Draws the interface into the window itself, over the picture of the scene.</summary>
public sealed class WindowCanvas : IDisposable
{
    const uint GlTexture2D = 0x0DE1;
    const uint GlRgba8 = 0x8058;

    readonly GRContext context = GRContext.CreateGl(GRGlInterface.Create());
    GRBackendRenderTarget? target;
    SKSurface? surface;
    (int, int) size;
    PictureTarget? wrapped;
    SKImage? scene;

    public WindowCanvas() => GraphicsState.TakeBack();

    public void Draw(int width, int height, PictureTarget picture, UserInterface ui)
    {
        context.ResetContext();
        Resize(width, height);
        Wrap(picture);
        var canvas = surface!.Canvas;
        canvas.ResetMatrix();
        ui.Draw(canvas, scene);
        context.Flush();
        GraphicsState.TakeBack();
    }

    public void Dispose()
    {
        scene?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
    }

    void Resize(int width, int height)
    {
        if (size == (width, height))
            return;
        surface?.Dispose();
        target?.Dispose();
        size = (width, height);
        // Without samples Skia smooths its own edges.
        target = new(width, height, 0, 8, new GRGlFramebufferInfo(0, GlRgba8));
        surface = SKSurface.Create(
            context,
            target,
            GRSurfaceOrigin.BottomLeft,
            SKColorType.Rgba8888
        );
    }

    void Wrap(PictureTarget picture)
    {
        if (wrapped == picture)
            return;
        scene?.Dispose();
        wrapped = picture;
        scene = SKImage.FromTexture(
            context,
            new GRBackendTexture(
                picture.Width,
                picture.Height,
                false,
                new GRGlTextureInfo(GlTexture2D, picture.Texture, GlRgba8)
            ),
            GRSurfaceOrigin.BottomLeft,
            SKColorType.Rgba8888,
            SKAlphaType.Opaque
        );
    }
}
