using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Tormel.Desktop.Rendering.Models;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// Photographs the toys of `content/models/toys/`, and the piles that the game puts together, for the interface. Each
/// picture is made when somebody first asks for its name, one a frame, so that neither the start nor a popup stutters.
/// </summary>
public sealed class ToyPainter : IDisposable
{
    readonly Content content;
    readonly ModelLibrary models;
    readonly ModelPass pass;
    readonly ShadowMap shadow = new();
    readonly ContactShade shade = new();
    readonly FrameInstances instances = new();

    readonly FrameInstances floor = new();
    readonly ShaderProgram floorShader = new("model.vert", "floor.frag");

    // Seen from the camera: to the right, up, towards the player. The shade falls to the lower right.
    static readonly Vector3 floorLight = new(-0.34f, 1, -0.30f);

    // A toy stands close to the eye: no haze.
    readonly SkyData light = new() { Gradient = [], HazeStrength = 0 };
    readonly uint clearSky = OnePixel(0xFFF2D8C0);
    readonly Queue<string> wanted = new();
    readonly SignSheet signs;
    SpriteBook? sprites;

    public ToyPainter(Content content, ModelLibrary models, SignSheet signs)
    {
        this.content = content;
        this.models = models;
        this.signs = signs;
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
        sprites.Add(name, Paint(name));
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
        floor.Dispose();
        floorShader.Dispose();
        Rlgl.UnloadTexture(clearSky);
    }

    void StopServing()
    {
        if (sprites != null)
            sprites.Missing -= Want;
        wanted.Clear();
    }

    void Want(string name)
    {
        if (sprites!.ModelsOf(name) != null || content.Exists($"models/toys/{name}.json"))
            wanted.Enqueue(name);
    }

    SKImage Paint(string name)
    {
        if (sprites!.ModelsOf(name) is not { } build)
            return PaintToy($"toys/{name}");
        var pile = build();
        var photo = Photo.Of(pile);
        instances.Collect(pile, new Placements(), photo.View, models, signs);
        return Paint(photo);
    }

    SKImage PaintToy(string model)
    {
        Instance instance = default;
        instance.Place(Matrix4x4.Identity);
        instance.SizeAndArrow = new(1, 1, 1, 0);
        instance.Color = uint.MaxValue;
        instances.Clear();
        instances.Group(model, Finish.Vinyl).Add(instance, 0);
        foreach (var (part, finish) in models.Data(model).OwnFinishes)
            instances.Group(part, finish).Add(instance, 0);
        var toy = models.Data(model).View;
        return Paint(Photo.Of(toy), toy.Floor);
    }

    /// <summary>Lays the toy's soft shade on a floor that is nowhere else to be seen.</summary>
    void PaintFloor(CameraView view, Vector3 middle, float size, float strength)
    {
        Instance instance = default;
        instance.Place(Matrix4x4.Identity);
        instance.SizeAndArrow = new(1, 1, 1, 0);
        instance.Color = uint.MaxValue;
        floor.Clear();
        var group = floor.Group("floor", Finish.Vinyl);
        group.Add(instance, 0);
        floor.Send();
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        floorShader.Use();
        ModelPass.SetUp(floorShader, view, light, middle, size * 2);
        shadow.Apply(floorShader, 7);
        floorShader.Set("strength", strength);
        floorShader.Set("softness", 1.3f);
        models.Mesh("floor", 1).Draw(floor.Buffer, group.First, 1);
        GraphicsState.Reset();
    }

    SKImage Paint(Photo photo, float floorShade = 0)
    {
        var (view, middle, size, pixels) = photo;
        GraphicsState.Reset();
        shade.Update(instances, models, Matrix4x4.Identity);
        instances.Send();
        shade.Send();
        // Drawn at double size, its edges come out smooth.
        using var picture = new PictureTarget(pixels * 2, pixels * 2);
        if (floorShade > 0)
            shadow.Draw(
                instances,
                models,
                middle,
                size,
                Vector3.Normalize(
                    Vector3.TransformNormal(floorLight with { Z = 0, Y = 0 }, view.World)
                        + Vector3.UnitY
                        + floorLight.Z * -Flat(view.Forward)
                ),
                1024
            );
        picture.Begin();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        if (floorShade > 0)
        {
            PaintFloor(view, middle, size, floorShade);
            picture.End();
        }
        shadow.Draw(instances, models, middle, size, view.Light, 1024);
        picture.Begin();
        pass.Draw(instances, pixels >= 512 ? 4 : 2, shader =>
        {
            ModelPass.SetUp(shader, view, light, middle, size * 2);
            shadow.Apply(shader, 2);
            shade.Apply(shader, Matrix4x4.Identity);
            // What clear blocks let through.
            shader.SetTexture("skyPicture", 12, clearSky);
            signs.Apply(shader);
            shader.Set("pictureSize", Vector2.One);
        });
        picture.End();
        return Shrink(picture.Read(), picture.Width, pixels);
    }

    static unsafe uint OnePixel(uint color) =>
        Rlgl.LoadTexture(&color, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);

    static Vector3 Flat(Vector3 v) => Vector3.Normalize(v with { Y = 0 });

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
