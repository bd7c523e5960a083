using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Features.Skins.Collection;
using Xunit;

namespace Tormel.Tests.Skins;

/// <summary>Some block skins bring a sky and a look for the interface along.</summary>
public sealed class SkinEnvironmentTests
{
    static GameContext World => PlayedGame.World;

    [Fact]
    public void Sky_and_theme_follow_the_block_skin_until_something_takes_their_place()
    {
        using var played = new PlayedGame();
        Assert.True(played.Player.WaitForLevel());
        var scene = played.Game.Host.Scene;
        (string, string, bool) Look()
        {
            played.Step(2);
            return (Configs.Theme.Id, scene.Sky, scene.Light.FogDensity > 0);
        }
        Assert.Equal(("Default", "light", true), Look());
        Wear("Rocket02");
        Assert.Equal(("DarkSkin", "space", true), Look());
        World.ReplaceSkinEnvironmentOverride(null!);
        Assert.Equal(("Default", "light", false), Look());
        World.RemoveSkinEnvironmentOverride();
        Assert.Equal(("DarkSkin", "space", true), Look());
        Wear("Underwater");
        Assert.Equal(("Default", "underwater", true), Look());
        Wear("Classic");
        Assert.Equal(("Default", "light", true), Look());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Who_likes_it_dark_keeps_it_dark()
    {
        var store = new MemoryStore();
        store.SetString("Corvane.Theme.Id", "DarkSkin");
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitForLevel());
        Wear("Snow");
        played.Step(2);
        Assert.Equal(("DarkSkin", "winter-night"), (Configs.Theme.Id, played.Game.Host.Scene.Sky));
    }

    static void Wear(string id) =>
        SkinService.Select(World.GetEntityWithSkinId(id)!, SkinSelectionMethod.Manual);
}
