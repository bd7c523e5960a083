using SkiaSharp;
using Tormel.Desktop.Rendering;

namespace Tormel.Desktop.Window;

/// <summary>Draws into the window itself: the scene's picture first, then the interface on top of it.</summary>
public sealed class WindowCanvas : IDisposable
{
    const uint GlTexture2D = 0x0DE1;
    const uint GlRgba8 = 0x8058;
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    readonly GRContext context = GRContext.CreateGl(GRGlInterface.Create());
    GRBackendRenderTarget? target;
    SKSurface? surface;
    (int, int) size;
    PictureTarget? wrapped;

    /// <summary>The scene as the interface sees it, to blur it behind a popup.</summary>
    public SKImage? Scene { get; private set; }

    public WindowCanvas() => GraphicsState.Reset();

    public void Draw(int width, int height, PictureTarget scene, Action<SKCanvas> drawInterface)
    {
        context.ResetContext();
        Resize(width, height);
        Wrap(scene);
        var canvas = surface!.Canvas;
        canvas.ResetMatrix();
        canvas.DrawImage(Scene, new SKRect(0, 0, width, height), smooth);
        canvas.Save();
        drawInterface(canvas);
        canvas.Restore();
        context.Flush();
        GraphicsState.Reset();
    }

    public void Dispose()
    {
        Scene?.Dispose();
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

    void Wrap(PictureTarget scene)
    {
        if (wrapped == scene)
            return;
        Scene?.Dispose();
        wrapped = scene;
        Scene = SKImage.FromTexture(
            context,
            new GRBackendTexture(
                scene.Width,
                scene.Height,
                false,
                new GRGlTextureInfo(GlTexture2D, scene.Texture, GlRgba8)
            ),
            GRSurfaceOrigin.BottomLeft,
            SKColorType.Rgba8888,
            SKAlphaType.Opaque
        );
    }
}
