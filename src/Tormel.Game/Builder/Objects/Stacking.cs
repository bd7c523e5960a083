/*
 * Merges two stacks when one is tapped. Tap checks whether the target can grow and finds the
 * furthest matching source; Join settles the new stack sizes at once; Fly then moves the source
 * and finishes its part on arrival. The numbers are therefore final before the flight starts, and
 * the callback only deals with effects and with what becomes of the source.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Objects;

/// <summary>
/// A tapped thing draws an equal one to itself. What stands there counts at once, so that a full stack needn't wait for the
/// flight; what is left over flies home again.
/// </summary>
sealed class Stacking(Contexts contexts)
{
    /// <summary>How high things jump on their way to others, in cells.</summary>
    const float Hop = 0.5f;

    readonly BrisquellContext builder = contexts.brisquell;

    public void Tap(BrisquellEntity target)
    {
        // The cheap checks come first and the search over the board last. A target that is already
        // full is left alone, and the source is sought by the rule's SourceId.
        if (
            contexts.Allows(InputState.Stacks)
            && !target.hasDupe
            && !target.isFlying
            && target.hasStackSize
            && builder.configMap.MergeConfigs.TryGetValue(target.objectId.Value, out var rule)
            && target.stackSize.Value < rule.StackAmount
            && GridService.TryGetFurthestEntityWithObjectId(
                builder,
                rule.SourceId,
                target.boardPosition.Value,
                out var source
            )
        )
            Join(target, source, rule.SourceId, rule.StackAmount);
    }

    void Join(BrisquellEntity target, BrisquellEntity source, string id, int most)
    {
        var joint = target.stackSize.Value + source.stackSize.Value;
        // Each of these may change the joint size, so the leftover can be worked out only after
        // all three.
        TemporaryUpgradesService.TryDoubleStack(contexts, id, most, ref joint);
        ExpertService.TryDoubleStack(contexts, most, ref joint);
        ExpertService.TryInstantStack(contexts, most, ref joint);
        if (builder.hasBrisquellTrackingData)
            builder.brisquellTrackingData.Value.ObjectsMerged++;
        // With 3 as the most, a target of 2 and a source of 2 make 4: the target gets 3 and 1 is
        // left over. With 1 and 1 nothing is left, and the source is used up.
        var leftover = Math.Max(joint - most, 0);
        // Two idle objects merge into one with the average of their upgrade levels.
        if (target.hasIdleTimer && source.hasIdleTimer)
            target.ReplaceIdleUpgradeLevel((target.idleTimer.Level + source.idleTimer.Level) / 2);
        target.ReplaceStackSize(Math.Min(joint, most));
        target.showAnimatedActivation = true;
        // What is used up isn't saved any more, although it still flies.
        if (leftover == 0)
            source.isUnsavedObject = true;
        else
            source.ReplaceStackSize(leftover);
        FlasherService.UseFlash2D(source);
        Fly(source, target, id, leftover);
    }

    void Fly(BrisquellEntity source, BrisquellEntity target, string id, int leftover)
    {
        // Cell and positions are taken now, because the target may have turned into something else
        // by the time the source arrives.
        var (home, cell) = (source.brisquellPosition3.Value, target.boardPosition.Value);
        var there = GridService.GridToWorldWithElevation(builder, cell);
        var impact =
            builder.configMap.BoardObjectConfigs[id].Level > 1
                ? ImpactFeedback.Heavy
                : ImpactFeedback.Medium;
        TweenService.Move(
            source,
            home,
            there,
            () =>
            {
                TapticFeedbackService.Instance.Impact(impact);
                // Looks up whatever stands on the cell at that moment instead of using the target,
                // which a full stack may have replaced.
                if (builder.GetEntityWithBoardPosition(cell) is { } arrived)
                    BoardEffects.Stage?.Meet(arrived);
                // The source still has its own cell and its reduced stack, so it only needs to fly
                // back.
                if (leftover > 0)
                {
                    FlasherService.UseFlash2D(source);
                    // Something else may have taken its cell meanwhile.
                    TweenService.Move(builder, source, source.boardPosition.Value, hop: Hop);
                    return;
                }
                source.isFlying = true;
                // A used-up source keeps its old stack size during the flight. Setting zero
                // earlier would let StackDepletedSystem remove it before it arrives.
                source.ReplaceStackSize(0);
                DuplicatorBoostService.TrySpawn(contexts, id, cell);
            },
            Ease.InBack,
            hop: Hop
        );
    }
}
