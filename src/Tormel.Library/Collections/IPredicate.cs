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
