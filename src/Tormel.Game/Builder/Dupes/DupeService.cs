/*
 * Makes copies and sells them. TrySpawn puts one on a free cell near the new thing and gives it a
 * dupe component with its end and its price. TryPurchase, which DupePanel calls, takes the gems
 * and removes that component, so that the thing stays. Until then isUnsavedObject marks the copy
 * as unpaid.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Idle;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Dupes;

/// <summary>A copy of what a full stack has led to. It stays when it is bought in time.</summary>
public static class DupeService
{
    /// <param name="objectId">What the stack was made of.</param>
    /// <param name="position">Where the new thing stands.</param>
    public static void TrySpawn(Contexts contexts, string objectId, Vector2Int position)
    {
        var builder = contexts.brisquell;
        var config = Configs.Brisquell.Dupes;
        var rule = builder.configMap.MergeConfigs[objectId];
        // The chance is drawn only once price, room and limit allow a copy, and the thing is
        // created last, so a refusal leaves nothing to clean up. With a limit of 2, two waiting
        // copies keep out a third.
        if (
            rule.DupeCost is not { } cost
            || !GridService.IsEnoughTilesEmptyForPremiumUnlockable(
                builder,
                Configs.Brisquell.MinRequiredEmptyTileAmountForCrateSpawn
            )
            || !GridService.TryGetNearestEmptyGridPosition(
                builder,
                position,
                builder.configMap.BoardObjectConfigs[objectId].Size,
                out var cell
            )
            || builder.GetGroup(BrisquellMatcher.Dupe).Count >= config.Limit
            || !RandomService.Game.Bool(config.Chance)
            || BoardGenerator.CreateBoardObject(contexts, rule.EvolutionId, cell) is not { } dupe
        )
            return;
        dupe.AddDupe(contexts.TotalSeconds + config.Duration, cost);
        dupe.isUnsavedObject = true;
        // The copy already has its cell, whose place is read before Move overwrites it. It is
        // shown at the source for 0.3 seconds, then flies, 0.8 cells high at half way.
        TweenService.Move(
            dupe,
            GridService.GridToWorldWithElevation(builder, position),
            dupe.brisquellPosition3.Value,
            delay: TweenService.FlightTime,
            hop: 0.8f
        );
    }

    /// <summary>Without enough gems the store opens instead.</summary>
    public static bool TryPurchase(Contexts contexts, BrisquellEntity dupe)
    {
        if (
            !contexts.brisquell.SpendCurrency(
                BrisquellCurrencyType.HardCurrency,
                "dupe",
                dupe.objectId.Value,
                dupe.dupe.Cost
            )
        )
        {
            StoreNavigation.Open(contexts, StoreUiTab.Offers);
            return false;
        }
        if (dupe.hasIdleTimer)
        {
            // The timer starts anew, so the seconds spent waiting as a copy don't count: bought at
            // 1000 with an interval of 60, it runs to 1060.
            var (now, level) = (contexts.TotalSeconds, dupe.idleTimer.Level);
            var interval = IdleMapService
                .GetIdleLevel(contexts.brisquell.idleMap.Value, dupe)
                .Interval;
            dupe.ReplaceIdleTimer(now, now + interval, level);
        }
        dupe.isUnsavedObject = false;
        // Comes after the payment, which reads the cost from this component, and frees a place
        // under the limit.
        dupe.RemoveDupe();
        FlasherService.UseFlash2D(dupe);
        dupe.showSparkle = true;
        return true;
    }
}
