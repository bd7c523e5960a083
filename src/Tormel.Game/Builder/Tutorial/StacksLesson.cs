using Tormel.Game.Ui.Views;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>The first merge.</summary>
[ViewAsset("TutorialStacksView")]
public sealed class StacksLesson : LessonView, IAnyStackSizeListener
{
    protected override string Text => Localization.KeyBuilderLessonStacks;

    /// <summary>One of several equal things.</summary>
    protected override Rect? Target
    {
        get
        {
            var builder = Contexts.brisquell;
            foreach (var rule in builder.configMap.MergeConfigs.Values)
            {
                var there = builder
                    .GetEntitiesWithObjectId(rule.SourceId)
                    .Where(static thing =>
                        thing is { hasBoardPosition: true, isObscured: false, isDestroyed: false }
                    )
                    .ToArray();
                if (there.Sum(static thing => thing.stackSize.Value) >= rule.StackAmount)
                    return PlaceOf(there.MaxBy(static thing => thing.stackSize.Value)!);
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
