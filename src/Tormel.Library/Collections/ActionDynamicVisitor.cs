namespace Tormel.Library.Collections;

/// <summary>Does with a thing what was registered for its kind.</summary>
public sealed class ActionDynamicVisitor<TObj, TArg1>
    where TObj : class
{
    readonly ByAssignableTypeStore<Action<TObj, TArg1>> calls = new();

    public void Add<TConcrete>(Action<TConcrete, TArg1> action)
        where TConcrete : class, TObj =>
        calls[typeof(TConcrete)] = (thing, argument) => action((TConcrete)thing, argument);

    /// <summary>False when there is no thing, or nothing was registered for its kind.</summary>
    public bool TryExecute(TObj? thing, TArg1 argument)
    {
        if (thing == null || !calls.TryGetAction(thing.GetType(), out var call))
            return false;
        call(thing, argument);
        return true;
    }
}
