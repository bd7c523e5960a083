using System.Numerics;
using SkiaSharp;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Desktop.Tests.Rendering;

/// <summary>A little scene that stands in the interface.</summary>
public sealed class SceneViewTests : IDisposable
{
    static readonly SKColor violet = new(0x7B, 0x57, 0xF5);

    readonly Host host = new(
        new()
        {
            Store = new MemoryStore(),
            ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
        }
    );
    readonly Display display;
    readonly SceneView view;

    public SceneViewTests()
    {
        display = new(host.Content, 640, 400);
        host.Screen.Resize(640, 400);
        display.Renderer.Quality = display.Renderer.QualityAtRest = Quality.Full;
        view = new(host.Interface.AddRoot("test", 1)) { SizeDelta = new(600) };
        view.LookAt(Vector3.Zero, height: 4);
    }

    public void Dispose()
    {
        display.Dispose();
        host.Dispose();
    }

    int Drawings(Action? change = null)
    {
        var before = display.Drawings;
        change?.Invoke();
        host.Step();
        display.Show(host);
        return display.Drawings - before;
    }

    [WindowFact]
    public void It_is_drawn_when_something_moves_in_it_and_only_then()
    {
        var ball = view.Put("paintball").Node;
        Drawings();
        Assert.Equal(0, Drawings());
        Assert.Equal(1, Drawings(() => ball.LocalPosition = Vector3.UnitY));
        Assert.Equal(0, Drawings());
        Assert.Equal(1, Drawings(() => view.SizeDelta = new(500)));
        Assert.Equal(0, Drawings(() => (view.Active, ball.LocalPosition) = (false, default)));
    }

    /// <summary>What stands still is kept as a picture, and things go before and behind it all the same.</summary>
    [WindowFact]
    public void What_moves_is_hidden_by_what_stands_still()
    {
        var wall = view.Put("plain-cube");
        var ball = view.Put("paintball");
        ball.Color = Engine.Maths.Color.Hex(0x7B57F5);
        var towardsPlayer = -view.Camera.Node.Forward;
        for (var i = 0; i < 60; i++)
        {
            // From behind the cube to before it.
            ball.Node.LocalPosition = towardsPlayer * (i - 30) * 0.1f;
            Drawings();
            if (i is 10 or 50)
                Assert.Equal(i == 50, IsVioletInTheMiddle());
        }
        Assert.True(wall.IsAlive);
    }

    bool IsVioletInTheMiddle()
    {
        using var picture = display.Photograph(host);
        using var pixels = SKBitmap.FromImage(picture);
        var middle = pixels.GetPixel(320, 200);
        return Math.Abs(middle.Red - violet.Red) < 60
            && Math.Abs(middle.Green - violet.Green) < 60
            && middle.Blue > 150;
    }
}
