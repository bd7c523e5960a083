/*
 * Plays through the settings view as a player would, pressing buttons by their labels. Refusing
 * the list must reach the event log, and deleting takes a second press to confirm. Backing out
 * with "Keep it all" leaves the game running.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Services.Analytics;

public sealed class PrivacyTests
{
    readonly MemoryStore store = new();

    [Fact]
    public void The_player_can_refuse_the_list_and_delete_everything()
    {
        using (var game = Start())
        {
            var player = new Player(game);
            Assert.True(player.WaitFor(() => game.IsReady));
            CurrencyService.AddGoldCurrency(50);
            Kestrune.ShowSettingsView();
            Assert.True(player.Press("Keep a list"));
            Assert.False(EventLog.Instance.IsAllowed);

            Assert.True(player.Press("Delete saved game"));
            Assert.True(player.Press("Keep it all"));
            Assert.False(game.WantsToQuit);
            Assert.True(player.Press("Delete saved game"));
            Assert.True(player.Press("Delete"));
            Assert.True(game.WantsToQuit && game.StartsOver);
        }
        // Checked after the game is disposed, so anything written while closing down would be
        // found as well.
        Assert.Empty(store.Keys);
    }

    TormelGame Start() =>
        TormelGame.Start(new() { Store = store, ContentFolder = GameHost.Content });
}
