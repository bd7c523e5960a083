/*
 * Answers a prestige request by wiping the progress of the selected world and starting the first
 * board of the next one. Trigger removes the loaded board, forgets each board of the old world,
 * resets coins, level and some upgrades, then selects the new world and board, saves, and loads.
 * Selecting the world also makes SaveWorldSystem store its index.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Worlds;

/// <summary>
/// On to the next world. Its boards, coins, houses and levels stay behind; gems, tickets and most upgrades come along.
/// </summary>
sealed class PrestigeSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestPrestige.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        var worlds = Configs.BrisquellWorld;
        var next = builder.selectedWorld.Value + 1;
        // In the last world the request changes nothing; with three worlds, index 2 gives next 3
        // and ends here.
        if (next >= worlds.Worlds.Count)
            return;
        // What stands on the board isn't saved any more.
        if (builder.hasLoadedBoard)
        {
            BoardGenerator.DestroyCurrentBoard(contexts);
            builder.RemoveLoadedBoard();
        }
        foreach (var board in worlds.Worlds[next - 1].Sequence)
            Forget(board);
        TemporaryUpgradesService.Reset(contexts);
        UpgradesService.Reset(contexts, UpgradeType.Bank);
        UpgradesService.Reset(contexts, UpgradeType.Warehouse);
        builder.SetCurrency(BrisquellCurrencyType.SoftCurrency, 0);
        builder.ReplacePlayerLevel(1);
        builder.ReplacePlayerXp(0);

        builder.ReplaceSelectedWorld(next);
        var first = worlds.Worlds[next].Sequence[0];
        builder.ReplaceSelectedBoard(first.SaveKey, BoardType.World);
        RememberBoardSystem.BoardKey.Value = first.SaveKey;
        BoardService.LastBoardIndex.Value = 0;
        // Saved only after the resets and the new selection, so the player's save doesn't mix the
        // old coins and level with the new world.
        SaveGameService.SavePlayer(contexts);

        BoardService.LoadSelectedBoardWithClouds(builder);
        ModalService.Instance.CloseModal<WorldMainScreenView>();
    }

    void Forget(BoardMapData board)
    {
        board.Forget();
        // Inactive with nothing completed is the state in which UncoverBeaconSystem looks for a
        // wonder, so the board can be played from the start.
        contexts
            .brisquell.GetEntityWithBeaconOrder(board.QuestOrderSaveKey)
            ?.ReplaceBeaconOrder(board.QuestOrderSaveKey, OrderStatus.Inactive, []);
        if (contexts.brisquell.GetEntityWithBrisquellCampObject(board.CampLevelSaveKey) is { } camp)
            camp.isDestroyed = true;
    }
}
