using Tormel.Game.Builder.Ads;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Dupes;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Evolution;

/// <summary>A full stack becomes the next thing of its chain.</summary>
sealed class EvolutionSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.StackSize.Added())
{
    /// <summary>The level from which on things are houses.</summary>
    const int FirstHouse = 5;

    readonly BrisquellContext builder = contexts.brisquell;
    readonly EvolutionReward reward = new(contexts);

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasStackSize: true, hasObjectId: true, hasBoardPosition: true }
        && !entity.isDestroyed
        && builder.configMap.MergeConfigs.TryGetValue(entity.objectId.Value, out var rule)
        && entity.stackSize.Value >= rule.StackAmount;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
            Evolve(entity, builder.configMap.MergeConfigs[entity.objectId.Value].EvolutionId);
    }

    void Evolve(BrisquellEntity old, string newId)
    {
        var (oldId, cell) = (old.objectId.Value, old.boardPosition.Value);
        var (oldConfig, place) = (
            builder.configMap.BoardObjectConfigs[oldId],
            old.brisquellPosition3.Value
        );
        BoardEffects.Stage?.Linger(old, TweenService.FlightTime);
        old.LeaveBoard(builder);
        if (BoardGenerator.CreateBoardObject(contexts, newId, cell) is not { } evolved)
        {
            Log.Error($"A full stack of {oldId} should become {newId}, which doesn't exist.");
            return;
        }
        if (old.hasWorkerLevel)
            evolved.ReplaceWorkerLevel(old.workerLevel.Value + 1);
        if (old.hasIdleUpgradeLevel)
            evolved.ReplaceIdleUpgradeLevel(old.idleUpgradeLevel.Value);
        evolved.isEvolved = true;

        DupeService.TrySpawn(contexts, oldId, cell);
        TemporaryUpgradesService.TrySpawnFreeDupe(contexts, oldId, cell);
        ExpertService.TrySpawnFreeDupe(contexts, oldId, cell);
        reward.Give(oldConfig, builder.configMap.BoardObjectConfigs[newId], place);
        if (DiscoveryService.TryDiscovery(contexts, newId))
            evolved.showSparkle = true;

        BrisquellService.Instance.Scope.After(TweenService.FlightTime, () =>
            Celebrate(oldConfig.Level, place)
        );
        BrisquellAdService.ShowEvolutionInterstitial(Configs.BrisquellAds.AdDelayEvolution);
    }

    /// <summary>The stack is full at once, but it is seen when the last one has arrived.</summary>
    static void Celebrate(int level, Vector3 place)
    {
        // Each step of a chain sounds higher than the one before.
        Sounds.Play(
            Configs.BrisquellEffects.BoardObjectEvolutionAudio,
            pitch: Sounds.Climb(Math.Max(0, level - 1))
        );
        BoardEffects.Play(
            level < FirstHouse - 1 ? BoardEffects.Confetti : BoardEffects.Fanfare,
            place
        );
        TapticFeedbackService.Instance.Impact(
            level > 1 ? ImpactFeedback.Heavy : ImpactFeedback.Medium
        );
    }
}
