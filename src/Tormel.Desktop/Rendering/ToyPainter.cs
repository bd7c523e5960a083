using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Tormel.Desktop.Rendering.Models;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// Photographs the toys of `content/models/toys/` for the interface. Each picture is made when somebody first asks for
/// its name, one a frame, so that neither the start nor a popup stutters.
/// </summary>
public sealed class ToyPainter : IDisposable
{
    const float Distance = 12;

    readonly Content content;
    readonly ModelLibrary models;
    readonly ModelPass pass;
    readonly ShadowMap shadow = new();
    readonly ContactShade shade = new();
    readonly FrameInstances instances = new();

    // A toy stands close to the eye: no haze.
    readonly SkyData light = new() { Gradient = [], HazeStrength = 0 };
    readonly Queue<string> wanted = new();
    SpriteBook? sprites;

    public ToyPainter(Content content, ModelLibrary models)
    {
        this.content = content;
        this.models = models;
        pass = new(models);
    }

    /// <summary>Serves this game's interface from now on.</summary>
    public void Serve(SpriteBook book)
    {
        if (sprites == book)
            return;
        StopServing();
        sprites = book;
        book.Missing += Want;
    }

    /// <summary>Makes the next picture that is waited for; false when there is none.</summary>
    public bool PaintNext()
    {
        if (sprites == null || !wanted.TryDequeue(out var name))
            return false;
        sprites.Add(name, Paint($"toys/{name}"));
        return true;
    }

    public bool PaintAll()
    {
        var any = false;
        while (PaintNext())
            any = true;
        return any;
    }

    public void Dispose()
    {
        StopServing();
        pass.Dispose();
        shadow.Dispose();
        shade.Dispose();
        instances.Dispose();
    }

    void StopServing()
    {
        if (sprites != null)
            sprites.Missing -= Want;
        wanted.Clear();
    }

    void Want(string name)
    {
        if (content.Exists($"models/toys/{name}.json"))
            wanted.Enqueue(name);
    }

    SKImage Paint(string model)
    {
        var toy = models.Data(model).View;
        var view = ViewOf(toy);
        var middle = new Vector3(0, toy.Middle, 0);
        Instance instance = default;
        instance.Place(Matrix4x4.Identity);
        instance.SizeAndArrow = new(1, 1, 1, 0);
        instance.Color = uint.MaxValue;
        instances.Clear();
        instances.Group(model, Finish.Vinyl, isTranslucent: false).Add(instance, 0);
        instances.Send();

        GraphicsState.Reset();
        shade.Update(instances, models, Matrix4x4.Identity);
        shade.Send();
        shadow.Draw(instances, models, middle, toy.Size, view.Light, 1024);
        // Drawn at double size, its edges come out smooth.
        using var picture = new PictureTarget(toy.Pixels * 2, toy.Pixels * 2);
        picture.Begin();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        pass.Draw(instances, 2, shader =>
        {
            ModelPass.SetUp(shader, view, light, middle, toy.Size * 2);
            shadow.Apply(shader, 2);
            shade.Apply(shader, Matrix4x4.Identity);
        });
        picture.End();
        return Shrink(picture.Read(), picture.Width, toy.Pixels);
    }

    static CameraView ViewOf(ToyView toy)
    {
        var (side, above) = (float.DegreesToRadians(toy.Side), float.DegreesToRadians(toy.Above));
        var towardsCamera = new Vector3(
            MathF.Sin(side) * MathF.Cos(above),
            MathF.Sin(above),
            -MathF.Cos(side) * MathF.Cos(above)
        );
        var world = CameraView.LookingAlong(-towardsCamera);
        world.Translation = new Vector3(0, toy.Middle, 0) + towardsCamera * Distance;
        var projection = Matrix4x4.Identity;
        projection.M11 = projection.M22 = 2 / toy.Size;
        projection.M33 = 1 / Distance;
        projection.M43 = -1;
        return new(world, projection);
    }

    static SKImage Shrink(byte[] pixels, int size, int wantedSize)
    {
        using var large = SKImage.FromPixelCopy(
            new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul),
            pixels
        );
        using var surface = SKSurface.Create(
            new SKImageInfo(wantedSize, wantedSize, SKColorType.Rgba8888, SKAlphaType.Premul)
        );
        surface.Canvas.DrawImage(
            large,
            SKRect.Create(wantedSize, wantedSize),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
        return surface.Snapshot();
    }
}
