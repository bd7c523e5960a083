using SkiaSharp;
using Tormel.Engine.Storage;
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Base.Themes;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.App;

public class LoadingScreenTests
{
    [Theory]
    [InlineData(2, 1)]
    [InlineData(0.1, 0)]
    public void Its_callback_comes_once_it_covers_everything_even_in_stopped_time(
        double shownFor,
        int calls
    )
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = GameHost.Content }
        );
        var player = new Player(game);
        Assert.True(player.WaitFor(() => game.IsReady));
        player.Wait(0.1);
        game.Host.Clock.TimeScale = 0;
        var called = 0;

        LoadingScreenService.ShowLoadingScreen(Contexts.sharedInstance, () => called++);
        player.Wait(shownFor);
        LoadingScreenService.HideLoadingScreen(Contexts.sharedInstance);
        player.Wait(2);

        Assert.Equal(calls, called);
    }

    [Theory]
    [InlineData(ThemesService.DefaultThemeId, 90, 100)]
    [InlineData("DarkSkin", 0, 80)]
    public void Its_clouds_are_as_bright_as_the_theme(string theme, float darkest, float brightest)
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = GameHost.Content }
        );
        var player = new Player(game);
        Assert.True(player.WaitFor(() => game.IsReady));
        ThemesService.Instance.UseUntilEnd(theme);
        LoadingScreenService.ShowLoadingScreen(Contexts.sharedInstance);
        player.Wait(2);

        using var window = SKSurface.Create(new SKImageInfo(640, 400));
        game.Host.Screen.Resize(640, 400);
        game.Host.Interface.Draw(window.Canvas, null);
        using var picture = window.Snapshot();
        using var pixels = SKBitmap.FromImage(picture);
        foreach (var x in new[] { 20, 320, 620 })
        {
            pixels.GetPixel(x, 200).ToHsv(out _, out _, out var brightness);
            Assert.InRange(brightness, darkest, brightest);
        }
    }
}
