using Tormel.Engine.Maths;

namespace Tormel.Engine.Collections;

public static class ListExtensions
{
    /// <summary>False when it is there already.</summary>
    public static bool AddIfDoesNotContain<T>(this ICollection<T> list, T element)
    {
        if (list.Contains(element))
            return false;
        list.Add(element);
        return true;
    }

    /// <summary>Puts an element before the first one that it should precede, or at the end.</summary>
    /// <param name="precedes">Asked with the new element and one of the list.</param>
    /// <returns>Where it stands now.</returns>
    public static int InsertByFunc<T>(this List<T> list, T element, Func<T, T, bool> precedes)
    {
        var place = list.FindIndex(existing => precedes(element, existing));
        if (place < 0)
            place = list.Count;
        list.Insert(place, element);
        return place;
    }

    /// <summary>Takes the first element out.</summary>
    public static bool TryPop<T>(this IList<T> list, out T? value)
    {
        value = list.Count > 0 ? list[0] : default;
        if (list.Count == 0)
            return false;
        list.RemoveAt(0);
        return true;
    }

    /// <summary>Any element, each as likely as the others.</summary>
    public static T RandomElement<T>(this IReadOnlyList<T> list, IRandomService? rng = null) =>
        (rng ?? RandomService.Game).Element(list);
}
