using SkiaSharp;
using Tormel.Game.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public class GameScreenTests : UiFixture
{
    /// <summary>A screen or popup over the game's own interface, or nothing.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("SettingsScreen")]
    [InlineData("NoInternetPopup")]
    public void At_rest_it_allocates_nothing_and_needs_no_drawing(string modal)
    {
        using var window = SKSurface.Create(new SKImageInfo(1280, 800));
        using var scene = window.Snapshot();
        Contexts.game.CreateGameCanvasView("TormelGameUi");
        Contexts.game.CreateGameCanvasView("BottomMenuOverlayView");
        if (modal.Length > 0)
            Contexts.game.CreateGamePopup(modal);
        Host.Run(2);
        for (var i = 0; i < 100; i++)
            Host.Interface.Draw(window.Canvas, scene);

        Assert.Equal(0, Allocated(() => Host.Run(1)));
        Assert.False(Host.Interface.HasChanged);
        Assert.Equal(0, Allocated(() => Host.Interface.Draw(window.Canvas, scene)));
    }

    static long Allocated(Action action)
    {
        action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
