/*
 * Holds the buying and unpacking steps that Play tries in turn, and the counts by which Merge,
 * Trade and ThrowAway spare what the wonder asks for. A step does at most one thing and returns
 * true, so that Act lets the game run before the next look; false passes the turn on. Nothing is
 * cached: the counts are taken from the board afresh each time.
 */
using System.Numerics;
using Tormel.Entities;
using Tormel.Game;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Camps;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Orders;

namespace Tormel.Scenes.Builder;

/// <summary>What is bought, and what the board still needs.</summary>
public sealed partial class BuilderPlayer
{
    /// <summary>Boosts of the board, upgrades that stay, and what the camps have earned.</summary>
    static bool Shop()
    {
        if (Builder.playerLevel.Value < Configs.Brisquell.ShopMenuUnlockLevel)
            return false;
        if (CampService.GetCurrentCollectableAmount(Contexts) > 100)
        {
            Builder.CreateEntity().AddBrisquellRequestCampCollection(false, default);
            return true;
        }
        foreach (var goods in Builder.GetGroup(BrisquellMatcher.UpgradeCost))
        {
            // Soft currency must leave 60 over: a price of 200 needs 260 in hand. Other currencies
            // may be spent to the last.
            var cost = goods.upgradeCost;
            if (
                !Builder.CanAfford(
                    cost.Type,
                    cost.Type == BrisquellCurrencyType.SoftCurrency ? cost.Value + 60 : cost.Value
                )
            )
                continue;
            if (goods is { hasTemporaryUpgrade: true, isActive: false })
                goods.isRequestStoreBoostPurchase = true;
            else if (goods is { hasUpgradeType: true, isUpgradeMaxed: false })
                goods.isRequestUpgrade = true;
            else
                continue;
            return true;
        }
        return false;
    }

    bool Unpack()
    {
        if (!Allows(InputState.ResourceNodes) || !GridService.IsAnyTileEmpty(Builder))
            return false;
        foreach (var thing in Things())
            if (
                Builder.configMap.IsResourceNode(thing.objectId.Value)
                && thing is { hasPremiumCrate: false, hasIapCrate: false, isFlying: false }
            )
                return Tap(thing);
        return false;
    }

    /// <summary>
    /// Play tries Unpack first, so this is reached only when that found nothing to open.
    /// </summary>
    bool BuyCrate() =>
        Allows(InputState.SpawnButton)
        && Builder.GetGroup(BrisquellMatcher.SpawnButton).TryGetSingleEntity(out var button)
        && Builder.CanAfford(button.activationCost.Type, button.activationCost.Value)
        && GridService.TryGetEmptyGridPositionInCrateRow(Builder, out _)
        && Tap(button);

    /// <summary>
    /// Holds only for the camera as it stands; Tap asks again after scrolling.
    /// </summary>
    static Vector2 PointOf(BrisquellEntity entity)
    {
        var place = BoardCamera.WorldToScreen(Builder, entity.brisquellPosition3.Value);
        return new(place.X, place.Y);
    }

    /// <summary>
    /// Returns a copy, so callers can change entities while they walk through it. Flying things are
    /// included, and callers that mind must check.
    /// </summary>
    static IEnumerable<BrisquellEntity> Things() =>
        Builder
            .GetGroup(
                BrisquellMatcher
                    .AllOf(
                        BrisquellMatcher.ObjectId,
                        BrisquellMatcher.BoardPosition,
                        BrisquellMatcher.StackSize
                    )
                    .NoneOf(BrisquellMatcher.Destroyed, BrisquellMatcher.Obscured)
            )
            .ToArray();

    static bool IsWanted(string id) => Wanted(id) > 0;

    /// <summary>
    /// Counts repeated ids and doesn't subtract wishes that are already fulfilled. Without an
    /// active order it is zero, and nothing is spared.
    /// </summary>
    static int Wanted(string id) =>
        Order is { Status: OrderStatus.Active }
            ? Builder.loadedBoard.Value.Quest!.Order.Count(wanted => wanted == id)
            : 0;

    /// <summary>The wonder asks for it, and there aren't enough to make something better of some.</summary>
    static bool IsKept(string id)
    {
        if (!IsWanted(id))
            return false;
        // With a StackAmount of 3 and one wanted, 3 are kept and the fourth frees them to merge,
        // as one is left over. If a later product is missing, 3 are enough, even though the merge
        // uses up the wanted one.
        var rule = Builder.configMap.MergeConfigs[id];
        return CountOf(id) < rule.StackAmount + (IsMissingFrom(rule) ? 0 : Wanted(id));
    }

    /// <summary>Something that comes of it is asked for, too, and isn't there yet.</summary>
    static bool IsMissingFrom(MergeConfig? rule)
    {
        // Follows the chain of products until one has no rule of its own, so the chain must not
        // loop.
        for (
            ;
            rule != null;
            rule = Builder.configMap.MergeConfigs.GetValueOrDefault(rule.EvolutionId)
        )
            if (Wanted(rule.EvolutionId) > CountOf(rule.EvolutionId))
                return true;
        return false;
    }

    /// <summary>
    /// Adds up stack sizes, not entities: stacks of 2 and 1 count as 3.
    /// </summary>
    static int CountOf(string id) =>
        Things().Where(thing => thing.objectId.Value == id).Sum(thing => thing.stackSize.Value);
}
