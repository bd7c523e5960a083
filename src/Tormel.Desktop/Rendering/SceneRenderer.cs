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
    readonly ModelLibrary models;
    readonly FrameInstances instances = new();
    readonly ContactShade shade = new();
    readonly ShadowMap shadow = new();
    readonly SkyPainter sky;
    readonly ModelPass pass;
    readonly RibbonPass ribbons = new();
    (CameraView, string, Quality, Vector2)? drawn;

    public ModelLibrary Models => models;
    public Quality Quality { get; set; } = Quality.Full;
    public Placements Placements { get; } = new();
    public PictureTarget? Picture { get; private set; }

    /// <summary>Calls to the graphics card in the last picture that was drawn.</summary>
    public int DrawCalls { get; private set; }

    public SceneRenderer(Content content)
    {
        models = new(content);
        sky = new(content);
        pass = new(models);
    }

    /// <summary>Brings the picture up to date; false when it already was.</summary>
    public bool Draw(SceneTree scene, Screen screen)
    {
        var window = screen.WindowSize;
        var view = scene.MainCamera is { } camera
            ? CameraView.Of(camera, Placements.Of(camera.Node), screen)
            : default;
        GraphicsState.Reset();
        instances.Collect(scene, Placements, view);
        var changed = instances.Send();
        changed |= ribbons.Collect(scene, Placements, view.Eye);
        changed |= sky.Paint(scene.Sky, (int)window.X, (int)window.Y);
        var wanted = (view, scene.Sky, Quality, window);
        if (!changed && wanted == drawn)
            return false;
        drawn = wanted;
        Resize(window * Quality.Scale);
        Render(scene, view);
        return true;
    }

    public void Dispose()
    {
        models.Dispose();
        instances.Dispose();
        shade.Dispose();
        shadow.Dispose();
        sky.Dispose();
        pass.Dispose();
        ribbons.Dispose();
        Picture?.Dispose();
    }

    void Render(SceneTree scene, CameraView view)
    {
        DrawCalls = 1;
        var hasModels = instances.Groups.Any(static group => group.Count > 0);
        var toPile = Matrix4x4.Identity;
        if (scene.Pile is { } pile)
            Matrix4x4.Invert(pile.World, out toPile);
        if (hasModels)
        {
            shade.Update(instances, models, toPile);
            shadow.Draw(
                instances,
                models,
                shade.Center,
                shade.Radius,
                view.Light,
                Quality.ShadowSize
            );
            DrawCalls += instances.Groups.Count(static g => g.Count > 0 && !g.IsTranslucent);
        }
        Picture!.Begin();
        Rlgl.ClearScreenBuffers();
        sky.Copy();
        if (hasModels)
        {
            pass.Begin(view, sky.Data(scene.Sky), shade.Center, shade.Radius);
            shadow.Apply(pass.Shader, Quality.ShadowReach);
            shade.Apply(pass.Shader, toPile);
            DrawCalls += pass.Draw(instances, Quality.Detail);
        }
        DrawCalls += ribbons.Draw(view);
        Picture.End();
    }

    void Resize(Vector2 size)
    {
        var (width, height) = (Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
        if (Picture != null && Picture.Width == width && Picture.Height == height)
            return;
        Picture?.Dispose();
        Picture = new(width, height);
    }
}
