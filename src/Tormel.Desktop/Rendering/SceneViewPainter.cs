using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// Draws the little scenes that stand in the interface, each into a clear picture of its own. One that rests keeps its picture.
/// </summary>
sealed class SceneViewPainter(SceneRenderer main, WindowCanvas canvas) : IDisposable
{
    readonly Dictionary<SceneView, Drawing> drawings = [];
    readonly ContactShade shade = new();

    /// <summary>How often any of them was drawn.</summary>
    public int Drawings { get; private set; }

    public void Draw(Host host)
    {
        foreach (var view in host.Interface.SceneViews)
        {
            if (view.Size.X < 1 || view.Size.Y < 1)
                continue;
            if (!drawings.TryGetValue(view, out var drawing))
                drawings[view] = drawing = new();
            // What a backdrop hides stands still, but in a window of another size it is seen through that anew.
            if (host.Interface.Hides(view) && drawing.Wanted.Pixels == view.Pixels)
                continue;
            Draw(view, drawing, host.Scene);
        }
        if (drawings.Count > 0)
            Forget(drawings.Keys.Where(static view => !view.IsAlive));
    }

    /// <summary>Draws all of them at their best, as for a picture that is kept.</summary>
    public void DrawFully(Host host)
    {
        foreach (var drawing in drawings.Values)
            drawing.Refinement.Forget();
        Draw(host);
    }

    public void Dispose()
    {
        Forget(drawings.Keys);
        shade.Dispose();
    }

    void Forget(IEnumerable<SceneView> views)
    {
        foreach (var view in views.ToArray())
            if (drawings.Remove(view, out var drawing))
                drawing.Dispose();
    }

    void Draw(SceneView view, Drawing drawing, SceneTree behind)
    {
        var camera = view.Camera;
        var place = main.Placements.Of(camera.Node);
        var seen = CameraView.Of(camera, place, camera.Shift, view.Seen);
        var instances = drawing.Instances;
        GraphicsState.Reset();
        instances.Collect(view.Scene, main.Placements, seen, main.Models, main.Signs);
        shade.Update(instances, main.Models, Matrix4x4.Identity);
        var wanted = (seen, behind.Sky, view.Pixels, view.Middle);
        var hasChanged = instances.Send() | wanted != drawing.Wanted | drawing.ShadowsWait;
        drawing.Wanted = wanted;
        if (!drawing.Refinement.Next(hasChanged, main.Quality, main.QualityAtRest))
            return;
        var quality = drawing.Refinement.Drawn!;
        if (drawing.Resize(view.Pixels * quality.Scale))
            drawing.Image = canvas.Wrap(drawing.Picture!, SKAlphaType.Premul);
        Render(view, drawing, seen, behind, quality);
        view.Show(drawing.Image!);
        Drawings++;
    }

    void Render(SceneView view, Drawing drawing, CameraView seen, SceneTree behind, Quality quality)
    {
        var (middle, reach) = (view.Middle, view.Reach);
        shade.Send();
        // There is more to see in it than in a pile of blocks.
        drawing.Shade(
            main.Models,
            middle,
            reach,
            seen.Light,
            Math.Min(quality.ShadowSize * 2, 2048),
            view.FillsWindow
        );
        // What stands in the interface is close to the eye: no haze.
        var light = main.Sky.Data(behind.Sky) with { HazeStrength = 0 };
        var calm = drawing.Calm;
        var around = HashCode.Combine(drawing.Wanted, drawing.Shaded);
        if (calm.CopyTo(drawing.Picture!, drawing.Instances, around, quality.GetHashCode(), Begin))
            Draw(drawing.Picture!, calm.IsOnTop);
        else
        {
            Clear(drawing.Picture!);
            Draw(drawing.Picture!, static _ => true);
        }

        void Begin(PictureTarget picture)
        {
            Clear(picture);
            Draw(picture, group => !calm.IsOnTop(group));
        }

        void Clear(PictureTarget picture)
        {
            picture.Begin();
            Rlgl.ClearColor(0, 0, 0, 0);
            Rlgl.ClearScreenBuffers();
            if (view.FillsWindow)
                main.Sky.Copy(default);
        }

        void Draw(PictureTarget picture, Predicate<InstanceGroup> isWanted)
        {
            picture.Begin();
            main.Pass.Reflections = 1;
            // Toys are made of many small parts, which look as round with fewer corners.
            main.Pass.Draw(
                drawing.Instances,
                Math.Max(1, quality.Detail - 1),
                shader =>
                {
                    ModelPass.SetUp(shader, seen, light, middle, reach * 2);
                    ModelPass.Veil(shader, seen, default);
                    drawing.Shadow.Apply(shader, quality.ShadowReach);
                    shade.Apply(shader, Matrix4x4.Identity);
                    main.Sky.Apply(shader, picture);
                    main.Signs.Apply(shader);
                    ModelPass.Light(shader, [default, default]);
                },
                isWanted
            );
            picture.End();
        }
    }

    sealed class Drawing : IDisposable
    {
        public FrameInstances Instances { get; } = new();
        public Refinement Refinement { get; } = new();
        public PictureTarget? Picture { get; private set; }
        public (CameraView, string, Vector2 Pixels, Vector3) Wanted { get; set; }
        public ShadowMap Shadow { get; } = new();
        public CalmPicture Calm { get; } = new();

        /// <summary>Changes with the shadows.</summary>
        public int Shaded { get; private set; }

        public SKImage? Image
        {
            get;
            set
            {
                field?.Dispose();
                field = value;
            }
        }

        /// <summary>False when the picture has this size already.</summary>
        public bool Resize(Vector2 size)
        {
            var (width, height) = (Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
            if (Picture != null && Picture.Width == width && Picture.Height == height)
                return false;
            Picture?.Dispose();
            Picture = new(width, height);
            return true;
        }

        /// <summary>Something has moved that hasn't got its new shadow yet.</summary>
        public bool ShadowsWait { get; private set; }

        int places;

        /// <summary>Shadows stay as they are while nothing moves but what flies by.</summary>
        /// <param name="mayWait">They follow once everything stands still: a large scene takes long to draw.</param>
        public void Shade(
            ModelLibrary models,
            Vector3 middle,
            float reach,
            Vector3 light,
            int size,
            bool mayWait
        )
        {
            var wanted = new HashCode();
            wanted.Add((middle, reach, light));
            foreach (var group in Instances.Groups)
                if (group.IsInPile)
                    foreach (ref readonly var instance in group.Instances)
                        wanted.Add(
                            (group.Model, instance.PlaceX, instance.PlaceY, instance.PlaceZ)
                        );
            var now = wanted.ToHashCode();
            ShadowsWait = mayWait && Shaded != 0 && now != places;
            places = now;
            var shaded = HashCode.Combine(now, size);
            if (ShadowsWait || Shaded == shaded)
                return;
            Shaded = shaded;
            Shadow.Draw(Instances, models, middle, reach, light, size, onlyStanding: true);
        }

        public void Dispose()
        {
            Image = null;
            Shadow.Dispose();
            Calm.Dispose();
            Picture?.Dispose();
            Instances.Dispose();
        }
    }
}
