using System.Numerics;
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Maths;

namespace Tormel.Tests.Engine.Interface;

/// <summary>A host with one root and a bitmap to draw into.</summary>
public abstract class InterfaceFixture : IDisposable
{
    protected List<Exception> Errors { get; } = [];
    protected Host Host { get; }
    protected InterfaceRoot Root { get; }

    readonly SKBitmap window = new(1280, 800);
    readonly SKCanvas canvas;

    protected InterfaceFixture()
    {
        Host = new(
            new()
            {
                Store = null!,
                ContentFolder = ".",
                OnError = Errors.Add,
            }
        );
        Root = Host.Interface.AddRoot("test", 0);
        canvas = new(window);
    }

    protected void Draw() => Host.Interface.Draw(canvas, null);

    protected Color ColorAt(Vector2 screenPoint)
    {
        var pixel = Host.Screen.ToWindow(screenPoint);
        var color = window.GetPixel((int)pixel.X, (int)pixel.Y);
        return new(color.Red / 255f, color.Green / 255f, color.Blue / 255f);
    }

    protected void Press(Vector2 at)
    {
        Host.Pointer.Press(at);
        Host.Step();
    }

    protected void Release(Vector2 at)
    {
        Host.Pointer.Release(at);
        Host.Step();
    }

    protected void Click(Vector2 at)
    {
        Press(at);
        Release(at);
    }

    protected void Drag(Vector2 from, Vector2 to, int steps = 10)
    {
        Press(from);
        for (var i = 1; i <= steps; i++)
        {
            Host.Pointer.Move(Vector2.Lerp(from, to, i / (float)steps));
            Host.Step();
        }
    }

    public void Dispose()
    {
        Host.Dispose();
        canvas.Dispose();
        window.Dispose();
        GC.SuppressFinalize(this);
    }
}
