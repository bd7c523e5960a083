using System.Diagnostics.CodeAnalysis;

namespace Tormel.Engine.Collections;

public static class ReadOnlyListExtensions
{
    public static bool TryGet<T>(
        this IReadOnlyList<T> list,
        int index,
        [MaybeNullWhen(false)] out T item
    )
    {
        var isInside = index >= 0 && index < list.Count;
        item = isInside ? list[index] : default;
        return isInside;
    }
}
