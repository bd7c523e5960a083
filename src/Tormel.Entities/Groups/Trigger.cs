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
    where TEntity : Entity
{
    [Obsolete(
        "Say which change is meant: write .Added(), .Removed() or .AddedOrRemoved() behind the matcher.",
        true
    )]
    public static implicit operator Trigger<TEntity>(Matcher<TEntity> matcher) => matcher.Added();
}
