/*
 * Builds previews of the builder's screens and popups, all set in the first world. Scene settles
 * the player on a board, enters, clears away whatever popups are in the way and only then calls
 * the scene's own opener. The openers mostly set components and flags on entities directly instead
 * of tapping the screen, so where the camera stands doesn't matter to them. Some first change the
 * board, because their popup needs an object or a state that ordinary play would take long to
 * reach.
 */
using Tormel.Engine;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Scenes.Builder;

/// <summary>The builder's screens, popups and panels, opened over a board in play.</summary>
static class BuilderPopupScenes
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            Scene("map", 1, 6, static _ => Builder.Open<WorldMainScreenView>()),
            Scene("map-next", 0, 6, FinishBoard, 3.2),
            Scene("journal", 0, 5, static _ => Builder.Open<DiscoveryMainScreen>()),
            Scene("discovery", 0, 3, static _ => Named("DiscoveryPopup", "stone-4")),
            Scene("wonder-found", 0, 3, static _ => Builder.Open<BoardWonderDiscoveredPopup>()),
            Scene("world-done", 2, 12, static _ => Builder.Open<WorldCompletedPopup>()),
            Scene(
                "world-next",
                2,
                12,
                static _ => Builder.Open<WorldCompletedPopup>(),
                puzzleLevel: 90
            ),
            Scene("gem-crate", 0, 9, OfferGemCrate),
            Scene("throw-away", 0, 6, AskForDeletion),
            Scene("wonder-wants", 0, 6, AskTheWonder),
            Scene("trader", 1, 6, static _ =>
                Tap(Builder.GetGroup(BrisquellMatcher.TraderRequest))
            ),
            Scene("house", 0, 3, static _ => Tap(Builder.GetGroup(BrisquellMatcher.IdleTimer))),
            Scene("water", 1, 14, OpenWater),
        ];

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    static Preview Scene(
        string name,
        int board,
        int level,
        Action<Player> open,
        double seconds = 1,
        int puzzleLevel = 50
    ) =>
        new(
            "builder/popups/" + name,
            puzzleLevel,
            player =>
            {
                // Must come before Enter, which loads the board from what is stored here.
                BuilderPlayer.Settle(0, board, level);
                player.WaitForLevel();
                var hand = new BuilderPlayer(Host.Current, player);
                hand.Enter();
                player.Wait(1.5);
                foreach (var id in Builder.configMap.ObjectsThatAppearInJournal.Take(14))
                    Builder.discoveredObjects.Value.Add(id);
                // Know isn't called here, so lessons and offers may be open. The condition is
                // checked before each act: with no popup open, nothing is played and the board
                // stays as it was.
                hand.PlayUntil(
                    static () => !Tormel.Game.Base.Ui.Modals.ModalService.Instance.HasAnyModalUi,
                    10
                );
                player.Wait(2);
                open(player);
            },
            seconds
        );

    static void Named(string popup, string id) =>
        Builder.CreateModalPopup(popup).AddVisualAsset(id);

    /// <summary>
    /// Needs at least one thing that isn't obscured, as First throws otherwise.
    /// </summary>
    static void Tap(IEnumerable<BrisquellEntity> things) =>
        things.First(static thing => !thing.isObscured).isActivatedBoardObject = true;

    /// <summary>
    /// Sets the order to Collected at once, with no fulfilled wishes, where play would have to pass
    /// through Completed first.
    /// </summary>
    static void FinishBoard(Player player)
    {
        var order = BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)!;
        order.ReplaceBeaconOrder(order.beaconOrder.SaveKey, OrderStatus.Collected, []);
    }

    /// <summary>
    /// Whatever stands on the cell leaves first, so the new object has it to itself.
    /// </summary>
    static BrisquellEntity Put(string id, int x, int y)
    {
        Builder.GetEntityWithBoardPosition(new(x, y))?.LeaveBoard(Builder);
        return BoardGenerator.CreateBoardObject(Contexts.sharedInstance, id, new(x, y))!;
    }

    static void OfferGemCrate(Player player)
    {
        var crate = Put("cash-crate-1", 2, 1);
        crate.AddIapCrate(long.MaxValue);
        player.Wait(0.2);
        crate.isActivatedBoardObject = true;
    }

    /// <summary>
    /// The popup is opened before the object is put down, and it learns of the object by entity id.
    /// </summary>
    static void AskForDeletion(Player player) =>
        Builder
            .Open<ObjectDeletionConfirmationPopup>()
            .AddObjectToDelete(Put("wood-3", 2, 1).entityId.Value);

    static void AskTheWonder(Player player)
    {
        Put("wood-3", 0, 0);
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea).GetEntities())
            area.isDestroyed = true;
        Builder.ReplaceLockedAreaMap([]);
        // The game itself has to make the order active, so play goes on until it does, for 20 acts
        // at most.
        new BuilderPlayer(Host.Current, player).PlayUntil(
            static () =>
                BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)!.beaconOrder.Status
                == OrderStatus.Active,
            20
        );
        player.Wait(1);
    }

    static void OpenWater(Player player)
    {
        // Adds all the journal's objects, beyond the 14 that Scene has already made known.
        foreach (var id in Builder.configMap.ObjectsThatAppearInJournal)
            Builder.discoveredObjects.Value.Add(id);
        // An area of level 9 is opened, one of level 10 stays closed.
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea).GetEntities())
            if (area.lockedArea.Level < 10)
                area.isActivatedBoardObject = true;
        player.Wait(3);
        Builder.ReplaceCameraScroll(12);
        // Looked up only after the wait, so that the opened areas can have their effect. Of the
        // tiles with a context panel, the one with the smallest Y is taken; there must be at least
        // one.
        Builder
            .GetGroup(BrisquellMatcher.PlatformBuildable)
            .Where(static tile => tile.hasContextUi)
            .MinBy(static tile => tile.tilePosition.Value.Y)!
            .isActivatedTileObject = true;
    }
}
