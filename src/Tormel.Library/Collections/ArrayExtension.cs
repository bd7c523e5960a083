namespace Tormel.Library.Collections;

/// <summary>Changed copies of arrays; the given one stays as it is.</summary>
public static class ArrayExtension
{
    public static T[] Add<T>(this T[] source, T element) => [.. source, element];

    /// <summary>Without the first such element; the same array when there is none.</summary>
    public static T[] Remove<T>(this T[] source, T element)
    {
        var index = Array.IndexOf(source, element);
        return index < 0 ? source : [.. source.AsSpan(0, index), .. source.AsSpan(index + 1)];
    }
}
