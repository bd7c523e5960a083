namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// A place on the main screen, in both forms of the window. Points count from the middle of the column's upper edge to
/// the right and down.
/// </summary>
public sealed record Spot(Vector2 Wide, Vector2 Narrow)
{
    /// <summary>The point of the element that stands there.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>The same for narrow windows, where it is another one.</summary>
    public Vector2? NarrowPivot { get; init; }

    /// <summary>Without one the element keeps its own.</summary>
    public Vector2? WideSize { get; init; }
    public Vector2? NarrowSize { get; init; }

    internal void Place(Element element)
    {
        var (point, size) = WindowForm.IsWide ? (Wide, WideSize) : (Narrow, NarrowSize);
        var aside = point.Y < Screen.ColumnHeight / 2 ? -WindowForm.Spread : WindowForm.Spread;
        element.At(new(0.5f, 1), point.X, -point.Y - aside);
        element.Pivot = WindowForm.IsWide ? Pivot : NarrowPivot ?? Pivot;
        if (size is { } fixedSize)
            element.SizeDelta = fixedSize;
    }
}

public static class SpotExtensions
{
    /// <summary>Stands at a place of the main screen, whatever becomes of the window. Its parent fills the column.</summary>
    public static T On<T>(this T element, Spot spot)
        where T : Element
    {
        spot.Place(element);
        element.Add(new Following(spot));
        return element;
    }

    sealed class Following(Spot spot) : Behaviour
    {
        protected override void OnCreate()
        {
            Host.Current.Screen.Resized += Place;
            Place();
        }

        protected override void OnDestroy() => Host.Current.Screen.Resized -= Place;

        void Place() => spot.Place((Element)Node);
    }
}
