using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// Photographs the toys of `content/models/toys/`, and the piles that the game puts together, for the interface. Each
/// picture is begun when somebody first asks for its name. Where no graphics card helps, one takes as long as many frames:
/// it is drawn in portions, so that neither the start nor a popup stutters.
/// </summary>
public sealed class ToyPainter : IDisposable
{
    const int ShadowSize = 1024;

    /// <summary>Of one picture, each drawn at once.</summary>
    const int Strips = 16;

    readonly Content content;
    readonly ModelLibrary models;
    readonly ModelPass pass;
    readonly ShadowMap shadow = new();
    readonly ShadowMap floorShadow = new();
    readonly ShaderProgram shrinker = new("screen.vert", "shrink.frag");
    readonly CoveringTriangle triangle = new();
    readonly ContactShade shade = new();
    readonly FrameInstances instances = new();

    readonly FrameInstances floor = new();
    readonly ShaderProgram floorShader = new("model.vert", "floor.frag");

    // Seen from the camera: to the right, up, towards the player. The shade falls to the lower right.
    static readonly Vector3 floorLight = new(-0.34f, 1, -0.30f);

    // A toy stands close to the eye: no haze.
    readonly SkyData light = new() { Gradient = [], HazeStrength = 0 };
    readonly uint clearSky = Textures.Empty(color: 0xFFF2D8C0);
    readonly Queue<string> wanted = new();
    readonly SignSheet signs;
    SpriteBook? sprites;
    IEnumerator<Portion>? work;

    /// <summary>What is drawn at once; nothing is known of it but that it is done.</summary>
    readonly record struct Portion;

    public ToyPainter(Content content, ModelLibrary models, ModelPass pass, SignSheet signs)
    {
        this.content = content;
        this.models = models;
        this.pass = pass;
        this.signs = signs;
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

    /// <summary>Goes on with the pictures that are waited for until the time is up.</summary>
    public void Paint(double seconds)
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < seconds && PaintPortion())
            GraphicsState.Finish();
    }

    /// <summary>Makes all pictures that are waited for; false when there are none.</summary>
    public bool PaintAll()
    {
        var any = false;
        while (PaintPortion())
            any = true;
        return any;
    }

    public void Dispose()
    {
        StopServing();
        work?.Dispose();
        shrinker.Dispose();
        triangle.Dispose();
        shadow.Dispose();
        floorShadow.Dispose();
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
        work?.Dispose();
        work = null;
    }

    bool PaintPortion()
    {
        if (work == null && wanted.TryDequeue(out var name))
            work = Paint(name);
        if (work == null)
            return false;
        if (!work.MoveNext())
            work = null;
        return true;
    }

    void Want(string name)
    {
        if (sprites!.ModelsOf(name) != null || content.Exists($"models/toys/{name}.json"))
            wanted.Enqueue(name);
    }

    IEnumerator<Portion> Paint(string name)
    {
        var toy = $"toys/{name}";
        if (sprites!.ModelsOf(name) is not { } build)
            return Paint(name, CollectToy(toy), models.Data(toy).View.Floor);
        var pile = build();
        var photo = Photo.Of(pile);
        instances.Collect(pile, new Placements(), photo.View, models, signs);
        return Paint(name, photo);
    }

    Photo CollectToy(string model)
    {
        Instance instance = default;
        instance.Place(Matrix4x4.Identity);
        instance.SizeAndArrow = new(1, 1, 1, 0);
        instance.Color = uint.MaxValue;
        instances.Clear();
        instances.Group(model, Finish.Vinyl).Add(instance, 0);
        foreach (var (part, finish) in models.Data(model).OwnFinishes)
            instances.Group(part, finish).Add(instance, 0);
        return Photo.Of(models.Data(model).View);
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
        floorShadow.Apply(floorShader, 7);
        floorShader.Set("strength", strength);
        floorShader.Set("softness", 1.3f);
        models.Mesh("floor", 1).Draw(floor.Buffer, group.First, 1);
        GraphicsState.Reset();
    }

    IEnumerator<Portion> Paint(string name, Photo photo, float floorShade = 0)
    {
        var (view, middle, size, pixels) = photo;
        var detail = pixels >= 512 ? 4 : 2;
        foreach (var group in instances.Groups)
        {
            models.Mesh(group.Model, detail);
            yield return default;
        }
        GraphicsState.Reset();
        shade.Update(instances, models, Matrix4x4.Identity);
        instances.Send();
        shade.Send();
        if (floorShade > 0)
            floorShadow.Draw(instances, models, middle, size, FloorLight(view), ShadowSize);
        yield return default;
        GraphicsState.Reset();
        shadow.Draw(instances, models, middle, size, view.Light, ShadowSize);
        using var picture = new SKBitmap(
            new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul)
        );
        var rows = (pixels + Strips - 1) / Strips;
        // Drawn at double size, its edges come out smooth.
        using var large = new PictureTarget(pixels * 2, rows * 2);
        using var strip = new PictureTarget(pixels, rows);
        for (var row = 0; row < pixels; row += rows)
        {
            yield return default;
            PaintStrip(large, photo, detail, row, floorShade);
            Shrink(large, strip);
            strip.CopyTo(picture, row);
        }
        picture.SetImmutable();
        sprites!.Add(name, SKImage.FromBitmap(picture));
    }

    void PaintStrip(PictureTarget strip, Photo photo, int detail, int row, float floorShade)
    {
        GraphicsState.Reset();
        strip.Begin();
        // The whole picture, of which only these rows are in sight.
        var height = photo.Pixels * 2;
        Rlgl.Viewport(0, strip.Height + row * 2 - height, height, height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        if (floorShade > 0)
            PaintFloor(photo.View, photo.Middle, photo.Size, floorShade);
        pass.Reflections = 1;
        pass.Draw(instances, detail, shader =>
        {
            ModelPass.SetUp(shader, photo.View, light, photo.Middle, photo.Size * 2);
            ModelPass.Veil(shader, photo.View, default);
            ModelPass.Light(shader, [default, default]);
            shadow.Apply(shader, 2);
            shade.Apply(shader, Matrix4x4.Identity);
            // What clear blocks let through.
            shader.SetTexture("skyPicture", 12, clearSky);
            signs.Apply(shader);
            shader.Set("pictureSize", Vector2.One);
        });
        strip.End();
    }

    void Shrink(PictureTarget large, PictureTarget small)
    {
        GraphicsState.Reset();
        small.Begin();
        shrinker.Use();
        shrinker.SetTexture("picture", 12, large.Texture);
        triangle.Draw();
        small.End();
    }

    static Vector3 FloorLight(CameraView view) =>
        Vector3.Normalize(
            Vector3.TransformNormal(floorLight with { Z = 0, Y = 0 }, view.World)
                + Vector3.UnitY
                + floorLight.Z * -Flat(view.Forward)
        );

    static Vector3 Flat(Vector3 v) => Vector3.Normalize(v with { Y = 0 });
}
