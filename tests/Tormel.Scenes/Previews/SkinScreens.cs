/*
 * Opens the skin screen and the chest popup for an invented player and brings them to a chosen
 * place. Open writes prices, unlocked, seen and selected skins into the game context, opens the
 * screen, and then finds its pager in the element tree to turn the page and scroll. OpenChests
 * opens the popup and can tap a chest by its position. Both run the host for a moment before they
 * touch the interface, since the elements have to exist by then.
 */
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Game;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Chests;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Selection;

namespace Tormel.Scenes.Previews;

/// <summary>The pages of the skin screen, for a player who has some of everything.</summary>
static class SkinScreens
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("skins/blocks", static host => Open(host, 0)),
            new("skins/blocks further down", static host => Open(host, 0, 0.55f)),
            new("skins/blocks at the end", static host => Open(host, 0, 1)),
            new("skins/trails", static host => Open(host, 1)),
            new("skins/trails further down", static host => Open(host, 1, 0.6f)),
            new("skins/taps", static host => Open(host, 2)),
            new("skins/taps further down", static host => Open(host, 2, 0.6f)),
            new("skins/wins", static host => Open(host, 3)),
            new("skins/chests", static host => OpenChests(host)),
            new("skins/chests, one open", static host => OpenChests(host, 1)),
        ];

    /// <param name="opened">The place of a chest that is open already.</param>
    static void OpenChests(Host host, int? opened = null)
    {
        var game = LevelPopups.Open(host);
        game.GetEntityWithSkinId("Ghost")!.ReplaceSkinUnlockType(SkinUnlockType.Chest);
        game.Open<ChestsPopupView>();
        host.Run(1);
        if (opened is not { } place)
            return;
        // Places count from 0, with place 1 in the middle: 0 gives x = 274, 1 gives 540 and 2
        // gives 806. The numbers follow the popup's layout and have to move with it.
        var chest = new System.Numerics.Vector2(540 + 266 * (place - 1), 860);
        host.Pointer.Press(chest);
        host.Pointer.Release(chest);
    }

    /// <param name="scrolled">Share of the way down.</param>
    static void Open(Host host, int page, float scrolled = 0)
    {
        var game = LevelPopups.Open(host);
        game.ReplaceLevelCount(300);
        Contexts.sharedInstance.gameState.ReplaceHighestCompletedLevel(16);
        foreach (var (type, price) in new[] { (SkinType.Blocks, 350), (SkinType.Trails, 225) })
            game.CreateEntity().AddSkinCost(type, price);
        foreach (var type in new[] { SkinType.Tap, SkinType.WinEffect })
            game.CreateEntity().AddSkinCost(type, 100);
        // This list and the next differ on purpose: Puffy and Rainbow are unlocked here but not
        // marked as seen there, while Classic is only marked as seen. An id without an entity
        // throws.
        foreach (var id in new[] { "Wooden", "Puffy", "Neon", "Bubbly", "Rainbow" })
            game.GetEntityWithSkinId(id)!.isSkinUnlocked = true;
        foreach (var id in new[] { "Classic", "Wooden", "Neon", "Bubbly" })
            game.GetEntityWithSkinId(id)!.isSkinSeen = true;
        // Skins that come with levels are unlocked up to and including the number of completed
        // normal levels, and marked as seen so that they don't stand out as new.
        foreach (var data in SkinService.GetLockedSkins(SkinUnlockType.Level))
            if (data.UnlockOrder <= LevelService.GetCompleteNormalLevelCount())
            {
                var skin = game.GetEntityWithSkinId(data.Id)!;
                skin.isSkinUnlocked = skin.isSkinSeen = true;
            }
        game.GetEntityWithSkinId("Penguin")!.isSkinUnlockable = true;
        // Gives the other skin types their default as the selected skin, as one new entity per
        // skin. Block skins are left out, so their selection stays as it was.
        foreach (var data in Configs.TormelSkins.GetSkins())
            if (data is { UnlockedByDefault: true, Type: not SkinType.Blocks })
            {
                game.GetEntityWithSkinId(data.Id)!.isSkinSeen = true;
                game.CreateEntity().AddSkinSelected(data.Type, data.Id, "");
            }
        game.Open<SkinScreenView>();
        host.Run(1);
        // Without a pager the screen simply stays as it opened.
        if (Find<Pager>(host.Interface) is not { } pager)
            return;
        pager.TurnTo(page, 0);
        // Relies on the structure of the screen: the first child of a page must be its scroll
        // view, or the cast throws. The share is multiplied by the scroll range, so 0 is the top
        // and 1 the end.
        var list = (ScrollView)pager.Content.Children[page].Children[0];
        list.ScrollTo(list.Range * scrolled, 0);
    }

    /// <summary>
    /// Searches the roots in order and stops at the first match, or returns null.
    /// </summary>
    static T? Find<T>(UserInterface ui)
        where T : Element => ui.Roots.Select(Within<T>).OfType<T>().FirstOrDefault();

    /// <summary>
    /// Goes depth first and tests a node before its children, so an outer match wins over one
    /// nested in it.
    /// </summary>
    static T? Within<T>(Tormel.Engine.Scene.Node node)
        where T : Element =>
        node as T ?? node.Children.Select(Within<T>).FirstOrDefault(static found => found != null);
}
