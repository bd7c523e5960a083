namespace Tormel.Entities;

/// <summary>Says which entities are meant, by the components they carry. Never changes once it is made.</summary>
public abstract class Matcher : IEquatable<Matcher>
{
    readonly int hash;

    private protected int[] All { get; }
    private protected int[] Any { get; }
    private protected int[] None { get; }

    /// <summary>For the text form only.</summary>
    public string[]? ComponentNames { get; }

    private protected Matcher(int[] all, int[] any, int[] none, string[]? names)
    {
        All = Sorted(all);
        Any = Sorted(any);
        None = Sorted(none);
        IsCountable = Any.Length == 0 && None.Length == 0;
        IsSingle = IsCountable && All.Length == 1;
        ComponentNames = names;
        var code = new HashCode();
        foreach (var index in (ReadOnlySpan<int>)[.. All, -1, .. Any, -1, .. None])
            code.Add(index);
        hash = code.ToHashCode();
    }

    static int[] Sorted(int[] indices) =>
        indices.Length < 2 ? indices : [.. indices.Distinct().Order()];

    /// <summary>All components that it looks at.</summary>
    public IEnumerable<int> Components => All.Concat(Any).Concat(None).Distinct();

    /// <summary>It asks for one component and nothing else, so carrying it is all there is to it.</summary>
    internal readonly bool IsSingle;

    /// <summary>It only asks which components are carried, so knowing how many are lacking is enough.</summary>
    internal readonly bool IsCountable;

    internal bool Matches(Entity entity)
    {
        foreach (var index in All)
            if (!entity.HasComponent(index))
                return false;
        foreach (var index in None)
            if (entity.HasComponent(index))
                return false;
        return Any.Length == 0 || HasAny(entity);
    }

    bool HasAny(Entity entity)
    {
        foreach (var index in Any)
            if (entity.HasComponent(index))
                return true;
        return false;
    }

    /// <summary>Whether the entity would match if it carried the component, or didn't.</summary>
    internal bool WouldMatch(Entity entity, int component, bool present)
    {
        return All.All(Has) && !None.Any(Has) && (Any.Length == 0 || Any.Any(Has));

        bool Has(int index) => index == component ? present : entity.HasComponent(index);
    }

    public bool Equals(Matcher? other) =>
        other is not null
        && (
            ReferenceEquals(this, other)
            || hash == other.hash
                && All.AsSpan().SequenceEqual(other.All)
                && Any.AsSpan().SequenceEqual(other.Any)
                && None.AsSpan().SequenceEqual(other.None)
        );

    public override bool Equals(object? obj) => Equals(obj as Matcher);

    public override int GetHashCode() => hash;

    public override string ToString()
    {
        var parts = new List<string>();
        Describe(parts, "AllOf", All);
        Describe(parts, "AnyOf", Any);
        Describe(parts, "NoneOf", None);
        return string.Join(".", parts);
    }

    void Describe(List<string> parts, string name, int[] indices)
    {
        if (indices.Length > 0)
            parts.Add(
                $"{name}({string.Join(", ", indices.Select(index => ComponentNames?[index] ?? $"{index}"))})"
            );
    }
}
