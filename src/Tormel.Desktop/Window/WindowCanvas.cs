using SkiaSharp;
using Tormel.Desktop.Rendering;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;

namespace Tormel.Desktop.Window;

/// <summary>Draws the interface into the window itself, over the picture of the scene.</summary>
public sealed class WindowCanvas : IDisposable
{
    const uint GlTexture2D = 0x0DE1;
    const uint GlRgba8 = 0x8058;

    /// <summary>The first blocks still fall into place then, and the pictures before it have shaders of their own to wait for.</summary>
    const int PictureWithOutline = 6;

    const int MostKept = 48 << 20;

    readonly GRContext context = GRContext.CreateGl(
        GRGlInterface.Create()
            ?? throw new PlatformNotSupportedException(
                "Tormel can't draw in its window: the library libGL.so.1 is missing."
            )
    );
    GRBackendRenderTarget? target;
    SKSurface? surface;
    (int, int) size;
    PictureTarget? wrapped;
    SKImage? scene;
    int pictures;

    public WindowCanvas()
    {
        // Without a graphics card, pictures that might be needed again take the memory of everybody else.
        if (!DrawingMemory.HasCard)
            context.SetResourceCacheLimit(MostKept);
        GraphicsState.TakeBack();
    }

    public void Draw(int width, int height, PictureTarget? picture, UserInterface ui)
    {
        context.ResetContext();
        Resize(width, height);
        if (++pictures == PictureWithOutline)
            DrawOutline(surface!.Canvas);
        Draw(surface!, picture, ui);
        GraphicsState.TakeBack();
    }

    /// <summary>Draws into a picture of any size instead of the window.</summary>
    public SKImage Photograph(int width, int height, PictureTarget? picture, UserInterface ui)
    {
        context.ResetContext();
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var paper = SKSurface.Create(context, true, info);
        Draw(paper, picture, ui);
        using var photograph = paper.Snapshot();
        var copy = photograph.ToRasterImage(ensurePixelData: true);
        GraphicsState.TakeBack();
        return copy;
    }

    public void Dispose()
    {
        scene?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
    }

    /// <summary>
    /// Drivers translate a shader for the first shape with bays, and without a graphics card that takes as long as several
    /// frames. Here the picture is painted over it at once.
    /// </summary>
    static void DrawOutline(SKCanvas canvas)
    {
        using var shape = SKPath.ParseSvgPathData("M0 0 H20 L10 8 L20 20 H0 C8 14 8 6 0 0 Z");
        canvas.ResetMatrix();
        canvas.DrawPath(shape, Paints.Fill(Color.White));
    }

    void Draw(SKSurface paper, PictureTarget? picture, UserInterface ui)
    {
        Wrap(picture);
        paper.Canvas.ResetMatrix();
        ui.Draw(paper.Canvas, scene);
        context.Flush();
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

    void Wrap(PictureTarget? picture)
    {
        if (wrapped == picture || picture == null)
            return;
        scene?.Dispose();
        wrapped = picture;
        scene = Wrap(picture, SKAlphaType.Opaque);
    }

    /// <summary>Lets the interface draw a picture that the graphics card holds already.</summary>
    public SKImage Wrap(PictureTarget picture, SKAlphaType alpha)
    {
        var info = new GRGlTextureInfo(GlTexture2D, picture.Texture, GlRgba8);
        using var texture = new GRBackendTexture(picture.Width, picture.Height, false, info);
        return SKImage.FromTexture(
            context,
            texture,
            GRSurfaceOrigin.BottomLeft,
            SKColorType.Rgba8888,
            alpha
        );
    }
}
