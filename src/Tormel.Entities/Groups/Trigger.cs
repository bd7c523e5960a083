namespace Tormel.Entities;

[Flags]
public enum Change
{
    Added = 1,
    Removed = 2,
    AddedOrRemoved = Added | Removed,
}

/// <summary>What a collector waits for, as in <c>GameMatcher.Score.Added()</c>.</summary>
public readonly record struct Trigger<TEntity>(Matcher<TEntity> Matcher, Change Change)
    where TEntity : Entity;
