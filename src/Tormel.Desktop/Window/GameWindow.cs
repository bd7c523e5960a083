using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Tormel.Desktop.Rendering;
using Tormel.Engine;

namespace Tormel.Desktop.Window;

/// <summary>The window: hands input to the game, steps it and shows what it decided.</summary>
public sealed class GameWindow : IDisposable
{
    readonly Host host;
    readonly FixedSteps steps = new();
    readonly SceneRenderer renderer;
    readonly WindowCanvas canvas;

    public GameWindow(Host host, int width, int height)
    {
        this.host = host;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint
        );
        Raylib.InitWindow(width, height, "Tormel");
        Raylib.SetExitKey(KeyboardKey.Null);
        canvas = new();
        renderer = new(host.Content);
    }

    public SceneRenderer Renderer => renderer;

    public void Draw()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (host.Screen.WindowSize != new Vector2(width, height))
            host.Screen.Resize(width, height);
        renderer.Draw(host.Scene, host.Screen);
        canvas.Draw(width, height, renderer.Picture!, static _ => { });
    }

    public void Show() => Raylib.SwapScreenBuffer();

    /// <summary>Writes what the window shows.</summary>
    public unsafe void Save(string file)
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var data = Rlgl.ReadScreenPixels(width, height);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(info, (nint)data);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.ToArray());
        Raylib.MemFree(data);
    }

    public void Dispose()
    {
        renderer.Dispose();
        canvas.Dispose();
        Raylib.CloseWindow();
    }
}
