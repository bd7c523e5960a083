/*
 * Gives the visitors a form without an extra argument, and all of them a strict `Execute` beside
 * `TryExecute`. The short forms hold a visitor with one argument more, pass it a `false` that the
 * registered call ignores, and so share its lookup: the exact type first, then the first
 * registered type that fits.
 */
namespace Tormel.Library.Collections;

/// <summary>Does with a thing what was registered for its kind.</summary>
public sealed class ActionDynamicVisitor<TObj>
    where TObj : class
{
    readonly ActionDynamicVisitor<TObj, bool> visitor = new();

    /// <summary>
    /// Registering the same type again replaces the earlier action.
    /// </summary>
    public void Add<TConcrete>(Action<TConcrete> action)
        where TConcrete : class, TObj => visitor.Add<TConcrete>((thing, _) => action(thing));

    public bool TryExecute(TObj? thing) => visitor.TryExecute(thing, false);

    /// <summary>
    /// Binds to the extension method below, which throws when nothing was run.
    /// </summary>
    public void Execute(TObj? thing) => visitor.Execute(thing, false);
}

/// <summary>Makes of a thing what was registered for its kind.</summary>
public sealed class FuncDynamicVisitor<TObj, TResult>
    where TObj : class
{
    readonly FuncDynamicVisitor<TObj, bool, TResult> visitor = new();

    public void Add<TConcrete>(Func<TConcrete, TResult> func)
        where TConcrete : class, TObj => visitor.Add<TConcrete>((thing, _) => func(thing));

    public bool TryExecute(TObj? thing, [MaybeNullWhen(false)] out TResult result) =>
        visitor.TryExecute(thing, false, out result);

    public TResult Execute(TObj? thing) => visitor.Execute(thing, false);
}

/// <summary>For those who know that something was registered: it is an error if not.</summary>
public static class DynamicVisitorExtensions
{
    public static void Execute<TObj, TArg1>(
        this ActionDynamicVisitor<TObj, TArg1> visitor,
        TObj? thing,
        TArg1 argument
    )
        where TObj : class
    {
        if (!visitor.TryExecute(thing, argument))
            throw new InvalidOperationException();
    }

    /// <summary>
    /// A null thing throws too, but a null made by the registered function is returned as a result.
    /// </summary>
    public static TResult Execute<TObj, TArg1, TResult>(
        this FuncDynamicVisitor<TObj, TArg1, TResult> visitor,
        TObj? thing,
        TArg1 argument
    )
        where TObj : class =>
        visitor.TryExecute(thing, argument, out var result)
            ? result
            : throw new InvalidOperationException();
}
