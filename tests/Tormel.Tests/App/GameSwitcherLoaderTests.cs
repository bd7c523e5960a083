using Tormel.Entities;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Games;
using Tormel.Game.Base.Loading;
using Tormel.Game.Base.Systems;
using Tormel.Game.Main.Games;
using Xunit;

namespace Tormel.Tests.App;

public class GameSwitcherLoaderTests
{
    [Theory]
    [InlineData(1, "Game 1", false)]
    [InlineData(2, null, true)]
    public void Only_a_game_without_rivals_starts_by_itself(int count, string? active, bool ready)
    {
        using var host = GameHost.Start();
        var games = Enumerable.Range(1, count).Select(number => new PlainGame($"Game {number}"));
        _ = new LoadingSequence(
            _ =>
                [
                    new(new CreateAppSystemsLoader()),
                    new(new InitAppSystemsLoader()) { After = [typeof(CreateAppSystemsLoader)] },
                    new(new GameSwitcherLoader([.. games]))
                    {
                        After = [typeof(InitAppSystemsLoader)],
                    },
                ],
            first: typeof(CreateAppSystemsLoader)
        ).Start();
        host.Updated += CorvaneService.Instance.Update;

        host.Run(0.5);

        Assert.Equal(active, Contexts.sharedInstance.app.activeGameEntity?.game.GameName);
        Assert.Equal(ready, GameStateService.Instance.IsGameReady);
    }

    sealed class PlainGame(string name) : IGame
    {
        public string Name => name;
        public Feature? ViewBarrierSystems => null;
        public Feature? AfterEventsBarrierSystems => null;

        public void Reset() { }
    }
}
