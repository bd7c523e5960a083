using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tormel.Engine.Interface.Drawing;

/// <summary>
/// Puts one frame together: the scene's picture, then the children of all roots from the lowest to the highest. A
/// backdrop takes the place of everything below it.
/// </summary>
sealed class InterfacePainter(UserInterface ui)
{
    /// <summary>Blurred pictures are kept at a fraction of the window's size.</summary>
    const int Shrink = 4;

    /// <summary>Popups begin with this share of their size.</summary>
    const float SmallestGrowing = 0.8f;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    readonly List<Element> layers = [];
    readonly CalmLayers calm = new();
    SKImage? scene;

    public bool HidesScene => HighestFullBackdrop >= 0;

    int HighestFullBackdrop =>
        layers.FindLastIndex(static l => l is Backdrop { Active: true, Alpha: 1, Image: not null });

    public bool Hides(Element element)
    {
        while (element.Parent is Element parent and not InterfaceRoot)
            element = parent;
        return layers.IndexOf(element) is >= 0 and var layer && layer < HighestFullBackdrop;
    }

    public void Draw(SKCanvas canvas, SKImage? scenePicture)
    {
        scene = scenePicture;
        CollectLayers();
        calm.Begin(layers);
        var depth = canvas.Save();
        StandOnColumn(canvas, 1);
        PaintBelow(canvas, layers.Count);
        canvas.RestoreToCount(depth);
        calm.End();
    }

    void CollectLayers()
    {
        layers.Clear();
        for (var i = 0; i < ui.Roots.Count; i++)
        {
            var root = ui.Roots[i];
            for (var child = 0; root.Active && child < root.Children.Count; child++)
                if (root.Children[child] is Element { Active: true, Alpha: > 0 } layer)
                    layers.Add(layer);
        }
    }

    void StandOnColumn(SKCanvas canvas, float share)
    {
        canvas.Scale(ui.Screen.Scale * share);
        canvas.Translate(-ui.Screen.Area.MinX, ui.Screen.Area.MaxY);
    }

    /// <summary>Paints the scene and all layers below <paramref name="end"/>.</summary>
    void PaintBelow(SKCanvas canvas, int end)
    {
        var first = end - 1;
        while (first >= 0 && layers[first] is not Backdrop)
            first--;
        if (first < 0)
            PaintScene(canvas);
        else
        {
            var backdrop = (Backdrop)layers[first];
            if (backdrop.Alpha < 1)
                PaintBelow(canvas, first);
            Refresh(backdrop, first, canvas);
            canvas.DrawImage(backdrop.Image, Window, smooth, Paints.Fade(backdrop.Alpha));
        }
        for (var i = first + 1; i < end; )
        {
            var drawn = calm.Draw(canvas, layers, i, end, Paint);
            if (drawn == 0)
                Paint(canvas, layers[i++]);
            i += drawn;
        }
    }

    static void Paint(SKCanvas canvas, Element layer)
    {
        var depth = canvas.Save();
        canvas.Concat(((Element)layer.Parent!).ToParent.ToSkia());
        if (
            canvas.Context != null
            && layer is { Alpha: < 1, LocalScale.X: >= SmallestGrowing and < 1 }
        )
            PaintGrowing(canvas, layer);
        else
            layer.Paint(canvas);
        canvas.RestoreToCount(depth);
    }

    /// <summary>
    /// What grows while it fades in is drawn at its full size, and its picture is put down smaller: else all letters and
    /// shadows would have to be made anew for the size of each frame.
    /// </summary>
    static void PaintGrowing(SKCanvas canvas, Element layer)
    {
        var toWindow = canvas.TotalMatrix;
        var atRest = toWindow.PreConcat(layer.ToParentAtRest.ToSkia());
        var now = toWindow.PreConcat(layer.ToParent.ToSkia());
        // Some of what lies beyond the window's edges comes into sight. One size for all frames lets the picture be used again.
        var (width, height) = (canvas.DeviceClipBounds.Width, canvas.DeviceClipBounds.Height);
        var beyond = new SKPointI(Beyond(width), Beyond(height));
        var info = new SKImageInfo(
            width + 2 * beyond.X,
            height + 2 * beyond.Y,
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        using var surface = SKSurface.Create(canvas.Context, true, info);
        surface.Canvas.Translate(beyond.X, beyond.Y);
        surface.Canvas.Concat(atRest);
        layer.PaintFully(surface.Canvas);
        using var picture = surface.Snapshot();
        canvas.SetMatrix(now.PreConcat(atRest.Invert()));
        canvas.DrawImage(picture, -beyond.X, -beyond.Y, smooth, Paints.Fade(layer.Alpha));
    }

    static int Beyond(int size) => (int)MathF.Ceiling(size * (1 / SmallestGrowing - 1) / 2);

    void PaintScene(SKCanvas canvas)
    {
        if (scene != null)
            canvas.DrawImage(scene, Window, smooth);
        else
            canvas.FillBox(Window, 0, ui.SkyWithoutScene.Top, ui.SkyWithoutScene.Bottom);
    }

    void Refresh(Backdrop backdrop, int index, SKCanvas canvas)
    {
        var below = LookBelow(index);
        if (backdrop.IsUpToDate(below))
            return;
        var size = ui.Screen.WindowSize / Shrink;
        var info = new SKImageInfo(
            Math.Max(1, (int)size.X),
            Math.Max(1, (int)size.Y),
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        using var sharp = MakeSurface(canvas, info);
        StandOnColumn(sharp.Canvas, 1f / Shrink);
        PaintBelow(sharp.Canvas, index);
        using var picture = sharp.Snapshot();
        using var blurred = MakeSurface(canvas, info);
        DrawBlurred(blurred.Canvas, picture, backdrop);
        backdrop.Keep(blurred.Snapshot(), below);
    }

    void DrawBlurred(SKCanvas canvas, SKImage picture, Backdrop backdrop)
    {
        var sigma = backdrop.Blur * ui.Screen.Scale / Shrink;
        using var blur = SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur };
        canvas.DrawImage(picture, 0, 0, smooth, paint);
        using var shader = SKShader.CreateLinearGradient(
            new(0, 0),
            new(0, picture.Height),
            [backdrop.TopTint.ToSkia(), backdrop.BottomTint.ToSkia()],
            null,
            SKShaderTileMode.Clamp
        );
        using var tint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Multiply };
        canvas.DrawPaint(tint);
    }

    /// <summary>A number that changes with anything that is drawn below a backdrop.</summary>
    int LookBelow(int index)
    {
        var look = HashCode.Combine(ui.Screen.WindowSize, ui.Sky);
        for (var i = 0; i < index; i++)
            look = HashCode.Combine(look, RuntimeHelpers.GetHashCode(layers[i]), layers[i].Looks);
        return look;
    }

    SKRect Window
    {
        get
        {
            var area = ui.Screen.Area;
            return Shapes.Box(area.MinX, -area.MaxY, area.Width, area.Height);
        }
    }

    static SKSurface MakeSurface(SKCanvas like, SKImageInfo info) =>
        like.Context is { } graphics
            ? SKSurface.Create(graphics, true, info)
            : SKSurface.Create(info);
}
