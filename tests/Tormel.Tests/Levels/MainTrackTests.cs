using Tormel.Engine.Storage;
using Tormel.Game.App;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Progression.Wallet;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Levels;

public sealed class MainTrackTests
{
    [Fact]
    public void Levels_are_won_one_after_another_and_a_restart_goes_on_where_it_was()
    {
        var store = new MemoryStore();
        var errors = new List<Exception>();
        using (var game = Start(store, errors))
        {
            var player = new Player(game);
            for (var level = 0; level < 3; level++)
            {
                Assert.True(player.WaitForLevel(), $"level {level + 1} does not begin");
                Assert.Equal(level, LevelService.CompletedLevels);
                Assert.True(player.ClearLevel(), $"level {level + 1} can't be won");
                Assert.True(player.WaitFor(() => Contexts.sharedInstance.game.isLevelComplete));
                Assert.True(player.Press("Continue"), "there is no way on");
            }
        }
        Assert.Empty(errors);
        using var again = Start(store, errors);
        Assert.True(new Player(again).WaitForLevel());
        Assert.Equal(3, LevelService.CompletedLevels);
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 45, 75);
    }

    static TormelGame Start(IStore store, List<Exception> errors) =>
        TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = GameHost.Content,
                OnError = errors.Add,
            }
        );
}
