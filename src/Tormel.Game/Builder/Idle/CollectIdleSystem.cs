/*
 * Looks through all buildings with a timer at short intervals and pays those that are due. A
 * payout restarts the timer, credits the coins and then plays the effects. Collect reads the
 * worker level, object id and position without a check, so whatever gets a timer needs these too.
 */
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Idle;

/// <summary>
/// Credits what buildings have earned. However long one has waited, it pays once and begins anew: absences are paid by
/// themselves.
/// </summary>
sealed class CollectIdleSystem(Contexts contexts) : IExecuteSystem
{
    const double Pause = 0.5;

    readonly BrisquellContext builder = contexts.brisquell;
    readonly Group<BrisquellEntity> buildings = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.IdleTimer).NoneOf(BrisquellMatcher.Destroyed)
    );
    /// <summary>
    /// Set when the system is made, so the first check has to wait for the pause as well.
    /// </summary>
    double lastCheck = Host.Current.Clock.UnscaledTime;

    public void Execute()
    {
        if (Host.Current.Clock.UnscaledTime - lastCheck <= Pause)
            return;
        lastCheck = Host.Current.Clock.UnscaledTime;
        foreach (var building in buildings)
            if (building.idleTimer.NextCollectable <= contexts.TotalSeconds)
                Collect(building);
    }

    void Collect(BrisquellEntity building)
    {
        var now = contexts.TotalSeconds;
        var level = IdleMapService.GetIdleLevel(builder.idleMap.Value, building);
        var reward = level.GetReward(contexts, building.workerLevel.Value);
        // Counts from now and not from the missed time: due at 100, seen at 175 with an interval
        // of 10, the next payout is at 185.
        building.ReplaceIdleTimer(now, now + level.GetInterval(contexts), building.idleTimer.Level);
        builder.ReceiveCurrency(
            BrisquellCurrencyType.SoftCurrency,
            "building_idle",
            builder.configMap.BoardObjectConfigs[building.objectId.Value].Type,
            reward
        );
        building.showAnimatedActivation = true;
        var place = building.brisquellPosition3.Value;
        BoardEffects.Play(Configs.BrisquellEffects.IdleCollectEffect, place);
        // Without a stage only the floating number is missing; the coins are credited already.
        BoardEffects.Stage?.Earn("+" + ConversionUtils.ToAA(reward), place);
        builder.AnimateSoftCurrency(0, Vector3.Zero);
    }
}
