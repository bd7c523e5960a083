// The least that a game made of these libraries could do at its start: a window with one colour in it. Prints the
// milliseconds since the system began to start this process.
using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
Raylib.SetConfigFlags(ConfigFlags.VSyncHint);
Raylib.InitWindow(1280, 800, "Empty");
using var context = GRContext.CreateGl(GRGlInterface.Create());
using var target = new GRBackendRenderTarget(1280, 800, 0, 8, new GRGlFramebufferInfo(0, 0x8058));
using var surface = SKSurface.Create(
    context,
    target,
    GRSurfaceOrigin.BottomLeft,
    SKColorType.Rgba8888
);
surface.Canvas.Clear(SKColors.CornflowerBlue);
context.Flush();
Raylib.SwapScreenBuffer();
Console.WriteLine((int)(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds);
Raylib.CloseWindow();
