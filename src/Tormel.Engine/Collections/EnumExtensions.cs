using Tormel.Engine.Maths;

namespace Tormel.Engine.Collections;

public static class EnumExtensions
{
    /// <summary>The value so many places further; after the last one comes the first, unless it shouldn't.</summary>
    public static T Next<T>(this T value, int delta = 1, bool wrap = true)
        where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        var place = Array.IndexOf(values, value) + delta;
        return wrap ? values.GetAtIndexWrapped(place) : values.GetAtIndexClamped(place);
    }

    /// <summary>The value before; before the first one, and before one that isn't declared, comes the last.</summary>
    public static T Previous<T>(this T value)
        where T : struct, Enum => Enum.IsDefined(value) ? value.Next(-1) : Enum.GetValues<T>()[^1];
}
