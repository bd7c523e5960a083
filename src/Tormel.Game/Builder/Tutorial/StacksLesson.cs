namespace Tormel.Game.Builder.Tutorial;

/// <summary>The first merge.</summary>
[ViewAsset("TutorialStacksView")]
public sealed class StacksLesson : LessonView, IAnyStackSizeListener
{
    protected override string Text => Localization.KeyBuilderLessonStacks;

    protected override float HoldSeconds => 1.2f;

    /// <summary>One of several equal things.</summary>
    protected override Rect? Target
    {
        get
        {
            var builder = Contexts.brisquell;
            foreach (var rule in builder.configMap.MergeConfigs.Values)
            {
                var count = 0;
                BrisquellEntity? largest = null;
                foreach (var thing in builder.GetEntitiesWithObjectId(rule.SourceId))
                {
                    if (
                        thing
                        is not { hasBoardPosition: true, isObscured: false, isDestroyed: false }
                    )
                        continue;
                    count += thing.stackSize.Value;
                    if (largest == null || thing.stackSize.Value > largest.stackSize.Value)
                        largest = thing;
                }
                if (largest != null && count >= rule.StackAmount)
                    return PlaceOf(largest);
            }
            return null;
        }
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyStackSizeListener>(this);
    }

    public void OnAnyStackSize(BrisquellEntity entity, int value)
    {
        if (
            entity.hasObjectId
            && Contexts.brisquell.configMap.MergeConfigs.TryGetValue(
                entity.objectId.Value,
                out var rule
            )
            && value >= rule.StackAmount
        )
            End();
    }
}
