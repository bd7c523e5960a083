namespace Tormel.Library.Collections;

/// <summary>Makes of a thing what was registered for its kind.</summary>
public sealed class FuncDynamicVisitor<TObj, TArg1, TResult>
    where TObj : class
{
    readonly ByAssignableTypeStore<Func<TObj, TArg1, TResult>> calls = new();

    public void Add<TConcrete>(Func<TConcrete, TArg1, TResult> func)
        where TConcrete : class, TObj =>
        calls[typeof(TConcrete)] = (thing, argument) => func((TConcrete)thing, argument);

    /// <summary>False when there is no thing, or nothing was registered for its kind.</summary>
    public bool TryExecute(TObj? thing, TArg1 argument, [MaybeNullWhen(false)] out TResult result)
    {
        result = default;
        if (thing == null || !calls.TryGetAction(thing.GetType(), out var call))
            return false;
        result = call(thing, argument);
        return true;
    }
}
