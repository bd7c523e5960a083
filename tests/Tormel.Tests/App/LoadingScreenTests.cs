using Tormel.Engine.Storage;
using Tormel.Game.Base.LoadingScreen;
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
}
