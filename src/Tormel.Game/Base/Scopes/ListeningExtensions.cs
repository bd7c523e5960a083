namespace Tormel.Game.Base.Scopes;

public static class ListeningExtensions
{
    /// <summary>
    /// Hears of a change on any entity until the scope ends: <c>scope.Listen&lt;IAnyStartLevelListener&gt;(this)</c>.
    /// </summary>
    /// <returns>To be disposed of by who wants to stop earlier.</returns>
    public static IDisposable Listen<TListener>(this Scope scope, TListener listener)
        where TListener : class, IListener
    {
        foreach (var context in Contexts.sharedInstance.allContexts)
            if (context.ListenerComponentOf<TListener>() >= 0)
                return scope.Own(
                    new Listening<TListener>(
                        scope,
                        context.CreateAnyEntity(),
                        listener,
                        ownsEntity: true
                    )
                );
        throw new ArgumentException($"No context tells listeners of the kind {typeof(TListener)}.");
    }

    /// <summary>Hears of a change on this entity, until the scope or the entity ends.</summary>
    public static IDisposable Listen<TListener>(this Scope scope, TListener listener, Entity entity)
        where TListener : class, IListener =>
        scope.Own(new Listening<TListener>(scope, entity, listener, ownsEntity: false));
}
