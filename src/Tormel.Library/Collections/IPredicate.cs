namespace Tormel.Library.Collections;

public interface IPredicate
{
    bool IsSatisfied();
}

/// <summary>Holds when all of the conditions hold, also those added to the collection later.</summary>
public sealed class AndPredicate(IReadOnlyCollection<IPredicate> conditions) : IPredicate
{
    public bool IsSatisfied() => conditions.All(condition => condition.IsSatisfied());
}

/// <summary>A condition that features hand in.</summary>
public interface IPredicate<in T>
{
    bool IsSatisfied(T value);
}

/// <summary>Holds when all of the conditions hold, also those added to the collection later.</summary>
public sealed class AndPredicate<T>(IReadOnlyCollection<IPredicate<T>> conditions) : IPredicate<T>
{
    public bool IsSatisfied(T value) => conditions.All(condition => condition.IsSatisfied(value));
}
