using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// Draws the scene into a picture of its own: shadow map, sky, solid models, ribbons, translucent models. A scene
/// at rest keeps its last picture.
/// </summary>
public sealed class SceneRenderer : IDisposable
{
    /// <summary>
    /// The picture has one size while things move, another at rest and a third for a bare sky. To make it anew each time
    /// would take longer than to draw it.
    /// </summary>
    const int MostPictures = 3;

    readonly ModelLibrary models;
    readonly FrameInstances instances = new();
    readonly ContactShade shade = new();
    readonly ShadowMap shadow = new();
    readonly FloorShadow floor = new();
    readonly SignSheet signs;
    readonly SkyPainter sky;
    readonly ModelPass pass;
    readonly FirstUses firstUses;
    readonly RibbonPass ribbons = new();
    readonly Refinement refinement = new();

    /// <summary>The one that was needed last comes last.</summary>
    readonly List<PictureTarget> pictures = new(MostPictures);
    (CameraView, string Sky, Vector2, Glow, Glow) drawn;
    Vector2 shift;

    /// <summary>How the scene is drawn while it moves.</summary>
    public Quality Quality { get; set; } = Quality.Full;

    /// <summary>How a scene is drawn that has just come to rest; if it stays so, it gets the full quality.</summary>
    public Quality QualityAtRest { get; set; } = Quality.Full;
    public Placements Placements { get; } = new();
    public ModelLibrary Models => models;
    public SignSheet Signs => signs;
    public SkyPainter Sky => sky;
    public ModelPass Pass => pass;
    public PictureTarget? Picture { get; private set; }

    /// <summary>The name of the sky in the picture.</summary>
    public string DrawnSky => drawn.Sky;

    /// <summary>How often the picture was drawn.</summary>
    public int Drawings { get; private set; }

    /// <summary>Calls to the graphics card in the last picture that was drawn.</summary>
    public int DrawCalls { get; private set; }

    public SceneRenderer(Content content)
    {
        models = new(content);
        sky = new(content);
        pass = new(models);
        signs = new(content);
        firstUses = new(pass, signs);
    }

    /// <summary>Brings the picture up to date; false when it already was.</summary>
    public bool Draw(SceneTree scene, Screen screen)
    {
        var window = screen.WindowSize;
        var view = scene is { ShowsModels: true, MainCamera: { } camera }
            ? CameraView.Of(
                camera,
                Placements.Of(camera.Node),
                Shift(camera, screen),
                screen.Area.Size
            )
            : default;
        GraphicsState.Reset();
        instances.Collect(scene, Placements, view, models, signs);
        var toPile = Matrix4x4.Identity;
        if (scene.Pile is { } pile)
            Matrix4x4.Invert(pile.World, out toPile);
        shade.Update(instances, models, toPile);
        var changed = instances.Send();
        changed |= ribbons.Collect(scene, Placements, view.Eye);
        var wanted = (view, scene.Sky, window, scene.Glow, scene.Echo);
        changed |= wanted != drawn;
        var passed = refinement.SecondsAtRest;
        var isFirst = refinement.Drawn == null;
        if (!refinement.Next(changed, Quality, QualityAtRest))
            return false;
        if (changed || isFirst)
        {
            // Clouds drift along while something else moves; they alone are not worth a new picture.
            if (Quality.Scale > 1 && !isFirst)
                sky.Drift(passed);
            sky.Paint(scene.Sky, (int)window.X, (int)window.Y);
        }
        floor.Follow(shade, passed);
        drawn = wanted;
        // A bare sky has no edges to smooth.
        Resize(window * (HasModels ? DrawnQuality.Scale : 1));
        Render(scene, view, toPile);
        Drawings++;
        return true;
    }

    /// <summary>Draws the scene at its best, as for a picture that is kept.</summary>
    public void DrawFully(SceneTree scene, Screen screen)
    {
        Quality = QualityAtRest = Quality.Full;
        refinement.Forget();
        Draw(scene, screen);
    }

    /// <summary>
    /// Paints a first sky, which nobody sees, and answers with the seconds that it takes to fill a picture.
    /// </summary>
    public double TimeToFill(Vector2 window)
    {
        GraphicsState.Reset();
        var scene = new SceneTree(Log.Exception);
        // A damaged sky ends this, and what is prepared next needs something to draw into.
        Resize(window);
        sky.Paint(scene.Sky, (int)window.X, (int)window.Y);
        Fill();
        return Fill();
    }

    double Fill()
    {
        GraphicsState.Finish();
        var start = Stopwatch.GetTimestamp();
        Picture!.Begin();
        sky.Copy(default);
        Picture.End();
        GraphicsState.Finish();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>
    /// Draws a block that nobody sees, with all that belongs to it: what is made or translated at the first use is then
    /// there for the first real picture.
    /// </summary>
    public void Prepare()
    {
        GraphicsState.Reset();
        instances.Clear();
        Instance block = default;
        block.Place(Matrix4x4.Identity);
        block.SizeAndArrow = new(1, 1, 1, 1);
        instances.Group("block", Finish.Vinyl).Add(block, 0);
        shade.Update(instances, models, Matrix4x4.Identity);
        instances.Send();
        refinement.Next(hasChanged: true, Quality, QualityAtRest);
        var fromAfar = new CameraView(Matrix4x4.Identity, Matrix4x4.CreateScale(0.001f));
        Render(new SceneTree(Log.Exception), fromAfar, Matrix4x4.Identity);
        refinement.Forget();
    }

    public void Dispose()
    {
        models.Dispose();
        signs.Dispose();
        instances.Dispose();
        shade.Dispose();
        shadow.Dispose();
        sky.Dispose();
        pass.Dispose();
        firstUses.Dispose();
        ribbons.Dispose();
        foreach (var picture in pictures)
            picture.Dispose();
    }

    // A pile at rest bobs a little. It need not be drawn anew for what nobody sees, and a slow machine keeps it still to
    // draw it well.
    Vector2 Shift(SceneCamera camera, Screen screen)
    {
        var smallest = Quality.Scale > 1 ? 0.25f : 8;
        if (Vector2.Distance(camera.Shift, shift) * screen.Scale > smallest)
            shift = camera.Shift;
        return shift;
    }

    bool HasModels => instances.Groups.Any(static group => group.Count > 0);

    Quality DrawnQuality => refinement.Drawn!;

    void Render(SceneTree scene, CameraView view, Matrix4x4 toPile)
    {
        DrawCalls = 1;
        if (HasModels)
        {
            shade.Send();
            shadow.Draw(
                instances,
                models,
                shade.Center,
                shade.Radius,
                view.Light,
                DrawnQuality.ShadowSize
            );
            DrawCalls += instances.Groups.Count(static g => g.Count > 0 && !g.IsTranslucent);
        }
        Picture!.Begin();
        Rlgl.ClearScreenBuffers();
        sky.Copy(HasModels ? floor.InPicture(view) : default);
        if (HasModels)
        {
            var light = sky.Data(scene.Sky).In(scene.Light);
            pass.Reflections = scene.Light.Reflections;
            DrawCalls += pass.Draw(instances, Detail(scene, view), SetUp);
            firstUses.DrawNext(SetUp);

            void SetUp(ShaderProgram shader)
            {
                ModelPass.SetUp(shader, view, light, shade.Center, shade.Radius);
                ModelPass.Veil(shader, view, scene.Mist);
                shadow.Apply(shader, DrawnQuality.ShadowReach);
                shade.Apply(shader, toPile);
                sky.Apply(shader, Picture);
                signs.Apply(shader);
                ModelPass.Light(shader, [scene.Glow, scene.Echo]);
            }
        }
        DrawCalls += ribbons.Draw(view);
        Picture.End();
    }

    // Small blocks look as round with fewer corners.
    int Detail(SceneTree scene, CameraView view)
    {
        var distance = Vector3.Distance(view.Eye, shade.Center);
        // A picture that is larger than the window is only smoother.
        var height = Picture!.Height / MathF.Max(1, DrawnQuality.Scale);
        var pixels = height * view.Projection.M22 / (2 * distance);
        var needed =
            scene.MainCamera is { IsOrthographic: true } || pixels > 80 ? 4
            : pixels > 44 ? 3
            : pixels > 26 ? 2
            : 1;
        return Math.Min(needed, DrawnQuality.Detail);
    }

    void Resize(Vector2 size)
    {
        var (width, height) = (Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
        if (Picture != null && Picture.Width == width && Picture.Height == height)
            return;
        Picture = pictures.Find(picture => picture.Width == width && picture.Height == height);
        if (Picture == null)
        {
            if (pictures.Count == MostPictures)
            {
                pictures[0].Dispose();
                pictures.RemoveAt(0);
            }
            Picture = new(width, height);
        }
        else
            pictures.Remove(Picture);
        pictures.Add(Picture);
    }
}
