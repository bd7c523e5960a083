using Raylib_cs;
using SkiaSharp;
using Tormel.Desktop.Rendering;
using Tormel.Engine;
using Tormel.Engine.Assets;

namespace Tormel.Desktop.Window;

/// <summary>The window with all that draws into it. It looks at a game and changes nothing there.</summary>
public sealed class Display : IDisposable
{
    /// <summary>Of one frame.</summary>
    const double SecondsForToys = 0.004;

    readonly WindowCanvas canvas;
    readonly ToyPainter toys;
    readonly SceneViewPainter views;

    public SceneRenderer Renderer { get; }

    /// <summary>How often anything was drawn that is made of models.</summary>
    public int Drawings => Renderer.Drawings + views.Drawings;

    /// <summary>Pictures a second; a virtual display knows of none.</summary>
    public int RefreshRate { get; }

    public GameWindow Window { get; }

    public Display(Content content, int width, int height, bool isHidden = false)
    {
        DrawingMemory.Keep();
        var icon = Task.Run(() => WindowIcon.Make(content));
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Window = new(width, height, isHidden);
        FillWithViolet();
        var rate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        RefreshRate = rate > 0 ? rate : 60;
        canvas = new();
        Renderer = new(content);
        toys = new(content, Renderer.Models, Renderer.Pass, Renderer.Signs);
        views = new(Renderer, canvas);
        WindowIcon.Show(icon.Result);
    }

    /// <summary>Begins as this machine can draw.</summary>
    public AdaptiveQuality Quality => field ??= FindQuality();

    /// <summary>What the first picture needs of the graphics card can be made before the game is there.</summary>
    public void Prepare()
    {
        Renderer.Quality = Renderer.QualityAtRest = Quality.Quality;
        TryDraw(Renderer.Prepare);
    }

    AdaptiveQuality FindQuality()
    {
        var quality = new AdaptiveQuality(RefreshRate);
        TryDraw(() => quality.Begin(Renderer.TimeToFill(Window.Size)));
        return quality;
    }

    static void TryDraw(Action draw)
    {
        try
        {
            draw();
        }
        catch (ContentException)
        {
            // The first picture of the game tells which file is missing.
        }
    }

    /// <summary>A file without which no scene can be drawn; from then on only the interface is.</summary>
    public ContentException? Mistake { get; private set; }

    /// <summary>What the player sees until the splash screen or the game is there.</summary>
    static void FillWithViolet()
    {
        Rlgl.ClearColor(0x78, 0x59, 0xF8, 0xFF);
        Rlgl.ClearScreenBuffers();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Shows the present moment; false when the window already does.</summary>
    public bool Show(Host host)
    {
        FollowSize(host);
        var ui = host.Interface;
        if (!DrawScene(host) && !ui.HasChanged && !Window.NeedsPicture)
            return false;
        var size = host.Screen.WindowSize;
        canvas.Draw((int)size.X, (int)size.Y, ScenePicture, ui);
        Window.NeedsPicture = false;
        Raylib.SwapScreenBuffer();
        return true;
    }

    PictureTarget? ScenePicture => Mistake == null ? Renderer.Picture : null;

    bool DrawScene(Host host)
    {
        if (Mistake != null)
            return false;
        try
        {
            toys.Serve(host.Interface.Sprites);
            toys.Paint(SecondsForToys);
            // What a backdrop hides stands still, but a new sky is seen through it.
            var isSeen = !host.Interface.HidesScene || Renderer.DrawnSky != host.Scene.Sky;
            var hasDrawn = isSeen && Renderer.Draw(host.Scene, host.Screen);
            views.Draw(host);
            return hasDrawn;
        }
        catch (ContentException error)
        {
            Mistake = error;
            return false;
        }
    }

    /// <summary>A picture of the present moment at the size of the host's screen, at full quality.</summary>
    public SKImage Photograph(Host host)
    {
        var size = host.Screen.WindowSize;
        toys.Serve(host.Interface.Sprites);
        while (true)
        {
            if (Mistake == null)
            {
                Renderer.DrawFully(host.Scene, host.Screen);
                views.DrawFully(host);
            }
            var picture = canvas.Photograph((int)size.X, (int)size.Y, ScenePicture, host.Interface);
            // Toys are asked for by the first drawing and seen in the second.
            if (Mistake != null || !toys.PaintAll())
                return picture;
            picture.Dispose();
        }
    }

    void FollowSize(Host host)
    {
        var size = Window.Size;
        if (size.X > 0 && size.Y > 0 && host.Screen.WindowSize != size)
            host.Screen.Resize((int)size.X, (int)size.Y);
    }

    public void Dispose()
    {
        views.Dispose();
        toys.Dispose();
        Renderer.Dispose();
        canvas.Dispose();
        Window.Dispose();
    }
}
