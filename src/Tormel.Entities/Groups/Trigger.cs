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
    internal bool StillHolds(TEntity entity) =>
        Change == Change.AddedOrRemoved
        || (entity.isEnabled && Matcher.Matches(entity)) == (Change == Change.Added);

    [Obsolete(
        "Say which change is meant: write .Added(), .Removed() or .AddedOrRemoved() behind the matcher.",
        true
    )]
    public static implicit operator Trigger<TEntity>(Matcher<TEntity> matcher) => matcher.Added();
}
