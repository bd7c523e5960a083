using System.Runtime.CompilerServices;
using SkiaSharp;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Drawing;

/// <summary>
/// Neighbouring layers that have looked the same for a while are kept as one picture: while somebody turns the pile, the
/// interface around it needn't be painted anew for each frame.
/// </summary>
sealed class CalmLayers
{
    /// <summary>Frames that a layer has to look the same. What moves now and then isn't worth a picture.</summary>
    const int Patience = 15;

    /// <summary>What a picture holds beyond its layers, for edges between two pixels.</summary>
    const int Rim = 2;

    readonly ConditionalWeakTable<Element, Seen> seen = [];
    readonly List<Sheet> sheets = [];
    long frame;

    sealed class Seen
    {
        public int Looks;
        public int Frames;
    }

    sealed record Sheet(int Look, SKImage Image, SKRectI Place)
    {
        public long LastUse { get; set; }
    }

    /// <summary>Call for each frame before its layers are drawn.</summary>
    public void Begin(List<Element> layers)
    {
        frame++;
        foreach (var layer in layers)
        {
            var before = seen.GetOrCreateValue(layer);
            before.Frames = before.Looks == layer.Looks ? before.Frames + 1 : 0;
            before.Looks = layer.Looks;
            if (before.Frames == Patience && Shines(layer))
                before.Frames = 0;
        }
    }

    /// <summary>Draws the calm ones among the next layers, if there are any, and tells how many.</summary>
    /// <param name="paint">Draws one of them, wherever the canvas stands.</param>
    public int Draw(
        SKCanvas canvas,
        List<Element> layers,
        int first,
        int end,
        Action<SKCanvas, Element> paint
    )
    {
        if (!IsCalm(layers[first]) || canvas.Context == null)
            return 0;
        var look = HashCode.Combine(canvas.TotalMatrix, canvas.DeviceClipBounds);
        var next = first;
        while (next < end && IsCalm(layers[next]))
        {
            look = HashCode.Combine(look, Id(layers[next]), layers[next].Looks);
            next++;
        }
        var sheet = Find(look);
        if (sheet == null)
            sheets.Add(sheet = Make(canvas, layers, first, next, paint, look));
        sheet.LastUse = frame;
        var matrix = canvas.TotalMatrix;
        canvas.ResetMatrix();
        canvas.DrawImage(sheet.Image, sheet.Place.Left, sheet.Place.Top, SKSamplingOptions.Default);
        canvas.SetMatrix(matrix);
        return next - first;
    }

    /// <summary>Call when the frame is complete.</summary>
    public void End()
    {
        for (var i = sheets.Count - 1; i >= 0; i--)
        {
            if (sheets[i].LastUse == frame)
                continue;
            sheets[i].Image.Dispose();
            sheets.RemoveAt(i);
        }
    }

    Sheet? Find(int look)
    {
        foreach (var sheet in sheets)
            if (sheet.Look == look)
                return sheet;
        return null;
    }

    bool IsCalm(Element layer) =>
        layer is not Backdrop && seen.TryGetValue(layer, out var found) && found.Frames >= Patience;

    /// <summary>Light that is added to what lies below can't be put into a picture without it.</summary>
    static bool Shines(Node node)
    {
        if (node is not Element { Active: true } element)
            return false;
        if (element.IsLight)
            return true;
        for (var i = 0; i < node.Children.Count; i++)
            if (Shines(node.Children[i]))
                return true;
        return false;
    }

    static int Id(Element layer) => RuntimeHelpers.GetHashCode(layer);

    static Sheet Make(
        SKCanvas canvas,
        List<Element> layers,
        int first,
        int end,
        Action<SKCanvas, Element> paint,
        int look
    )
    {
        var reach = SKRect.Empty;
        for (var i = first; i < end; i++)
            reach = Around(reach, canvas.TotalMatrix.MapRect(layers[i].ReachInRoot));
        var place = SKRectI.Ceiling(reach, outwards: true);
        place.Inflate(Rim, Rim);
        if (!place.IntersectsWith(canvas.DeviceClipBounds))
            place = new(0, 0, 1, 1);
        place.Intersect(canvas.DeviceClipBounds);
        var info = new SKImageInfo(
            place.Width,
            place.Height,
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        using var surface = SKSurface.Create(canvas.Context, true, info);
        surface.Canvas.Translate(-place.Left, -place.Top);
        surface.Canvas.Concat(canvas.TotalMatrix);
        for (var i = first; i < end; i++)
            paint(surface.Canvas, layers[i]);
        return new(look, surface.Snapshot(), place);
    }

    static SKRect Around(SKRect all, SKRect one) => all.IsEmpty ? one : SKRect.Union(all, one);
}
