/*
 * Checks which theme is in use after start, after a choice that lasts until the end, and after a
 * switch while the game runs. The saved id, the theme record and the sky of the scene are compared
 * with each other, since a change has to reach the last two together, while the store keeps its
 * own value.
 */
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Base.Themes;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Main;
using Xunit;

namespace Tormel.Tests.App;

public class ThemesServiceTests
{
    const string Key = "Corvane.Theme.Id";

    [Theory]
    [InlineData(null, "Default", "light")]
    [InlineData("Foo", "Default", "light")]
    [InlineData("DarkSkin", "DarkSkin", "dark")]
    public void The_saved_theme_is_in_use_from_the_start(string? saved, string id, string sky)
    {
        var store = new MemoryStore();
        // With null nothing is saved at all, as on a first start. That case and the unknown "Foo"
        // both end at "Default", which is also written back under the key.
        if (saved != null)
            store.SetString(Key, saved);
        using var game = TormelGame.Start(
            new() { Store = store, ContentFolder = GameHost.Content }
        );
        game.Host.Run(1);
        Assert.Equal(id, Configs.Theme.Id);
        Assert.Equal(id, store.GetString(Key));
        Assert.Equal(sky, game.Host.Scene.Sky);
    }

    [Fact]
    public void What_the_options_ask_for_stays_when_the_skin_is_known()
    {
        using var played = new PlayedGame(PlayedGame.At(5));
        Assert.True(played.Player.WaitFor(static () => ThemesService.IsLoaded));
        // The choice is made before the level is there, so it has to outlast whatever loading the
        // level does to the theme.
        ThemesService.Instance.UseUntilEnd("DarkSkin");
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal("DarkSkin", Configs.Theme.Id);
    }

    [Fact]
    public void Another_theme_shows_at_once_and_is_not_remembered()
    {
        var store = new MemoryStore();
        using var game = TormelGame.Start(
            new() { Store = store, ContentFolder = GameHost.Content }
        );
        game.Host.Run(1);
        var shown = "";
        ConfigCatalog.Instance.ConfigUpdated += record => shown = ((IThemeConfig)record!).Id;
        Assert.True(ThemesService.Instance.Use("DarkSkin"));
        Assert.Equal("DarkSkin", shown);
        Assert.Equal("dark", game.Host.Scene.Sky);
        Assert.Equal("Default", store.GetString(Key));
        // An unknown id is answered with false and leaves the theme from the call before in use.
        Assert.False(ThemesService.Instance.Use("Foo"));
        Assert.Equal("DarkSkin", Configs.Theme.Id);
    }
}
