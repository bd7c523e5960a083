using Tormel.Game;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Services.Texts;
using Tormel.Game.Skins.Collection;

namespace Tormel.Scenes.Previews;

/// <summary>The pages of the skin screen, for a player who has some of everything.</summary>
static class SkinScreens
{
    const int Level = 30;

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("skins/blocks", Level, static player => Open(player, 0)),
            new("skins/blocks below", Level, static player => Scroll(Open(player, 0))),
            new("skins/trails", Level, static player => Open(player, 1)),
            new("skins/taps", Level, static player => Open(player, 2)),
            new("skins/wins", Level, static player => Open(player, 3)),
        ];

    static Player Open(Player player, int page)
    {
        player.WaitForQuietLevel();
        CurrencyService.AddGoldCurrency(900);
        var game = Contexts.sharedInstance.game;
        foreach (var id in new[] { "Wooden", "Puffy", "Rainbow", "Heart", "WinStars" })
            SkinService.Unlock(game.GetEntityWithSkinId(id)!);
        game.GetEntityWithSkinId("Penguin")!.isSkinUnlockable = true;
        player.Press(Localization.Current[Localization.KeyTormelMainMenuButtonTitleSkins]);
        player.Wait(1);
        if (page > 0)
            player.Press(Localization.Current[Configs.TormelSkins.SkinPages[page].LocalizedName]);
        player.Wait(1);
        return player;
    }

    static void Scroll(Player player)
    {
        for (var i = 0; i < 3; i++)
            player.Drag(new(540, 700), new(0, 900));
        player.Wait(1);
    }
}
