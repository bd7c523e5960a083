using SkiaSharp;
using Tormel.Game.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public class GameScreenTests : UiFixture
{
    [Fact]
    public void At_rest_it_allocates_nothing_and_needs_no_drawing()
    {
        using var window = SKSurface.Create(new SKImageInfo(1280, 800));
        using var scene = window.Snapshot();
        Contexts.game.CreateGameCanvasView("TormelGameUi");
        Contexts.game.CreateGameCanvasView("BottomMenuOverlayView");
        Host.Run(2);
        for (var i = 0; i < 100; i++)
            Host.Interface.Draw(window.Canvas, scene);

        Assert.Equal(0, Allocated(() => Host.Run(1)));
        Assert.False(Host.Interface.HasChanged);
        Assert.InRange(Allocated(() => Host.Interface.Draw(window.Canvas, scene)), 0, 100);
    }

    static long Allocated(Action action)
    {
        action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
