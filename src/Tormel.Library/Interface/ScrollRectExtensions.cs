namespace Tormel.Library.Interface;

/// <summary>Places in a list as shares: 1 is its top, 0 its end.</summary>
public static class ScrollRectExtensions
{
    public static void ScrollToTheTop(this ScrollView scroll) => scroll.Offset = 0;

    public static float GetScrollableHeight(this ScrollView scroll) => scroll.Range;

    /// <summary>How the list has to be scrolled so that an element stands at a share of the view's height.</summary>
    public static float GetElementScrollNormalizedVerticalPosition(
        this ScrollView scroll,
        Element element,
        float normalizedViewportPosition = 0.5f
    )
    {
        var content = scroll.Content.ScreenRect;
        var scale = scroll.Content.Size.Y / Math.Max(1, content.Height);
        var height = (element.Position.Y - content.MinY) * scale;
        return Library.Maths.MathExtensions.GetNormalizedFactor(
            height - scroll.Size.Y * normalizedViewportPosition,
            0,
            scroll.Range
        );
    }

    /// <inheritdoc cref="GetElementScrollNormalizedVerticalPosition"/>
    public static float GetElementNormalizedVerticalPosition(
        this ScrollView scroll,
        Element element,
        float normalizedViewportPosition = 0.5f
    ) => scroll.GetElementScrollNormalizedVerticalPosition(element, normalizedViewportPosition);
}
