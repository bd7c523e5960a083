/*
 * Handles upgrade requests that IdlePanel sets on a building. Upgrade takes the coins, writes the
 * next level into the timer and reports it to tracking. If the level reached carries a star,
 * RewardStar adds gems with sound and vibration. At the last level, or without enough coins,
 * nothing changes.
 */
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Idle;

/// <summary>The player pays for a better building. Stars bring gems, too.</summary>
sealed class IdleUpgradeSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestIdleUpgrade.Added()
    )
{
    readonly BrisquellContext builder = contexts.brisquell;

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isRequestIdleUpgrade: true, hasIdleTimer: true, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var building in entities)
            Upgrade(building);
    }

    void Upgrade(BrisquellEntity building)
    {
        var config = builder.idleMap.Value[building.objectId.Value];
        var type = builder.configMap.BoardObjectConfigs[building.objectId.Value].Type;
        var timer = building.idleTimer;
        var level = timer.Level + 1;
        // The last level is tested first, so that a finished building is never charged. The price
        // stands at the current level: from 2 to 3 it is that of level 2, booked as "lvl4" because
        // that name counts from 1.
        if (
            config.IsLastLevel(timer.Level)
            || !builder.SpendCurrency(
                BrisquellCurrencyType.SoftCurrency,
                $"board_upgrade_building_lvl{level + 1}",
                $"{type}_{timer.Level}",
                config.GetLevel(timer.Level).GetCost(contexts)
            )
        )
            return;
        // Start and due time stay as they are, so an upgrade doesn't restart the wait. The coming
        // payout already brings the new reward, and the new interval applies after it.
        building.ReplaceIdleTimer(timer.Value, timer.NextCollectable, level);
        if (config.GetLevel(level).Star)
            RewardStar(building, $"{type}_{level}");
        // Reported counting from 0, unlike the name used for the payment.
        Tracking.Instance.TrackBuildingUpgrade(type, level);
    }

    void RewardStar(BrisquellEntity building, string details)
    {
        var gems = Configs.Brisquell.IdleUpgradeHcReward;
        builder.ReceiveCurrency(BrisquellCurrencyType.HardCurrency, "building_idle", details, gems);
        builder.AnimateHardCurrency(
            gems,
            BoardCamera.WorldToScreen(builder, building.brisquellPosition3.Value)
        );
        Sounds.Play(Configs.BrisquellEffects.IdleUpgradeAudio);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
    }
}
