namespace Tormel.Entities;

/// <summary>A matcher for one context. Narrowing it gives a new one.</summary>
public sealed class Matcher<TEntity> : Matcher
    where TEntity : Entity
{
    Matcher(int[] all, int[] any, int[] none, string[]? names)
        : base(all, any, none, names) { }

    public static Matcher<TEntity> AllOf(string[] names, int component) =>
        new([component], [], [], names);

    public static Matcher<TEntity> AllOf(params int[] components) => new(components, [], [], null);

    public static Matcher<TEntity> AllOf(params Matcher<TEntity>[] matchers) =>
        new(ComponentsOf(matchers), [], [], NamesOf(matchers));

    public static Matcher<TEntity> AnyOf(params int[] components) => new([], components, [], null);

    public static Matcher<TEntity> AnyOf(params Matcher<TEntity>[] matchers) =>
        new([], ComponentsOf(matchers), [], NamesOf(matchers));

    /// <summary>The same, but only entities with at least one of these components too.</summary>
    public Matcher<TEntity> WithAnyOf(params Matcher<TEntity>[] matchers) =>
        new(All, [.. Any, .. ComponentsOf(matchers)], None, ComponentNames);

    /// <summary>The same, but only entities without any of these components.</summary>
    public Matcher<TEntity> NoneOf(params Matcher<TEntity>[] matchers) =>
        new(All, Any, [.. None, .. ComponentsOf(matchers)], ComponentNames);

    /// <summary>Collects the entities that begin to match, and those whose component is replaced.</summary>
    public Trigger<TEntity> Added() => new(this, Change.Added);

    /// <summary>Collects the entities that no longer match, and those whose component is replaced.</summary>
    public Trigger<TEntity> Removed() => new(this, Change.Removed);

    public Trigger<TEntity> AddedOrRemoved() => new(this, Change.AddedOrRemoved);

    static int[] ComponentsOf(Matcher<TEntity>[] matchers) =>
        Array.ConvertAll(matchers, matcher => matcher.Single);

    /// <summary>The one component that it asks for.</summary>
    internal int Single =>
        IsSingle
            ? All[0]
            : throw new EntityException(
                $"Cannot combine {this} with others!",
                "Matchers are combined from matchers of one component each."
            );

    static string[]? NamesOf(Matcher<TEntity>[] matchers) =>
        Array.Find(matchers, matcher => matcher.ComponentNames is not null)?.ComponentNames;
}
