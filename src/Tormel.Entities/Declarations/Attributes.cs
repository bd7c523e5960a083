namespace Tormel.Entities;

/// <summary>Data that an entity can carry: a class with public fields. Without fields it is a flag.</summary>
public interface IComponent;

/// <summary>Names the context that a component belongs to. Several = one class in several contexts; none = Game.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public abstract class ContextAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>At most one entity carries it, so the context itself gets accessors.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UniqueAttribute : Attribute;

/// <summary>The word before a flag's name in its accessor, instead of "is"; may be empty.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FlagPrefixAttribute(string prefix) : Attribute
{
    public string Prefix { get; } = prefix;
}

public enum EventTarget
{
    /// <summary>Listeners hear of the component on every entity.</summary>
    Any,

    /// <summary>Listeners hear of the component on the entity that they are registered on.</summary>
    Self,
}

public enum EventTrigger
{
    /// <summary>The component was added or replaced.</summary>
    Added,
    Removed,
}

/// <summary>Listeners are told of changes, once a frame. The order of the attributes is the order of delivery.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class EventAttribute(
    EventTarget target,
    EventTrigger trigger = EventTrigger.Added,
    int priority = 0
) : Attribute
{
    public EventTarget Target { get; } = target;
    public EventTrigger Trigger { get; } = trigger;
    public int Priority { get; } = priority;
}

public enum CleanupMode
{
    /// <summary>When the frame ends, whoever carries the component goes.</summary>
    DestroyEntity,

    /// <summary>The component is taken off at the end of the frame.</summary>
    RemoveComponent,
}

/// <summary>Makes a component last for one frame. <see cref="Order"/> is its place in the context's clean-up.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class CleanupAttribute(CleanupMode mode) : Attribute
{
    public CleanupMode Mode { get; } = mode;
    public int Order { get; init; }

    /// <summary>The context meant, for a component of several contexts.</summary>
    public string? Context { get; init; }
}

/// <summary>Entities are found by this field; several may share a value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EntityIndexAttribute : Attribute;

/// <summary>Entities are found by this field; no two share a value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PrimaryEntityIndexAttribute : Attribute;

/// <summary>
/// Components are numbered in the order of their full names. Those whose name starts with <paramref name="word"/> stand
/// as if it were <paramref name="place"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class SortsAsAttribute(string word, string place) : Attribute
{
    public string Word { get; } = word;
    public string Place { get; } = place;
}
