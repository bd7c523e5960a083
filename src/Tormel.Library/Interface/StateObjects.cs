/*
 * Keeps elements paired with a state and compares each pair with the present state, both when that
 * changes and when an element is added.
 */
namespace Tormel.Library.Interface;

/// <summary>Of several elements it shows those that belong to the present state.</summary>
public sealed class StateObjects<T>
    where T : struct, Enum
{
    readonly List<(T State, Element Element)> elements = [];

    public T State
    {
        get;
        set
        {
            // Stored before the loop, since IsNow reads the state through the property.
            field = value;
            foreach (var (state, element) in elements)
                element.Active = IsNow(state);
        }
    }

    public StateObjects<T> Add(T state, params ReadOnlySpan<Element> shown)
    {
        foreach (var element in shown)
        {
            elements.Add((state, element));
            element.Active = IsNow(state);
        }
        return this;
    }

    bool IsNow(T state) => EqualityComparer<T>.Default.Equals(state, State);
}
