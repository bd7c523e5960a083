using Tormel.Engine.Storage;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.App;

/// <summary>The whole game on a saved game that lies on the disk.</summary>
public sealed class SavedGameTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    static TormelGame Start(IStore store)
    {
        var game = TormelGame.Start(new() { Store = store, ContentFolder = GameHost.Content });
        Assert.True(new Player(game).WaitFor(() => game.IsReady));
        return game;
    }

    [Fact]
    public void Coins_survive_the_end_of_the_process_two_frames_later()
    {
        using var store = new FileStore(folder.Path);
        using (var game = Start(store))
        {
            CurrencyService.AddGoldCurrency(50);
            game.Step();
            game.Step();
            // What is on its way to the disk arrives; nothing else is saved any more.
            Assert.True(store.Flush());
            using var whatIsLeft = new TempFolder();
            File.Copy(folder.File("save.json"), whatIsLeft.File("save.json"));
            using var after = new FileStore(whatIsLeft.Path);
            Assert.Equal(50, after.GetInt("Game.Currency.GC"));
        }
    }

    [Fact]
    public void What_a_damaged_value_can_not_say_is_put_right()
    {
        var store = PlayedGame.At(277);
        store.Delete("Tormel.CompletedLevels");
        store.SetInt("Game.Currency.GC", -5);
        using var game = Start(store);
        Assert.Equal(277, LevelService.CompletedLevels);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void A_damaged_saved_game_is_told_once()
    {
        File.WriteAllText(folder.File("save.json"), "{\"Tormel.CompletedLevels\":3");
        using var store = new FileStore(folder.Path);
        using var game = Start(store);
        var player = new Player(game);
        Assert.True(player.Press("All right"));
        player.Wait(1);
        Assert.False(player.Press("All right", seconds: 1));
    }
}
