/*
 * Reads and moves the edges of an element one at a time, though the element itself holds size
 * delta, anchored position and pivot. The extension members at the end turn these into a lower and
 * an upper corner relative to the anchors, and SetCorners turns corners back. Getters read one
 * corner; setters change one coordinate and hand both corners over. Right and top are negated, so
 * that positive means inwards on all four sides.
 */
using Tormel.Library.Scene;

namespace Tormel.Library.Interface;

/// <summary>How far each edge lies inside of its anchor, in whole pixels.</summary>
public readonly record struct RectOffset(int Left, int Right, int Top, int Bottom);

/// <summary>The four edges of an element, each measured inwards from its anchor.</summary>
public static class RectTransformExtensions
{
    /// <summary>
    /// The anchored position stays, so the element grows around its pivot: at pivot 0.5 each side
    /// moves by half the change.
    /// </summary>
    public static void SetSizeDeltaX(this Element element, float x) =>
        element.SizeDelta = element.SizeDelta with { X = x };

    public static void SetSizeDeltaY(this Element element, float y) =>
        element.SizeDelta = element.SizeDelta with { Y = y };

    public static float GetLeft(this Element element) => element.LowerCorner.X;

    /// <summary>
    /// An upper corner inside its anchor has a negative coordinate: -20 reads as 20.
    /// </summary>
    public static float GetRight(this Element element) => -element.UpperCorner.X;

    public static float GetTop(this Element element) => -element.UpperCorner.Y;

    public static float GetBottom(this Element element) => element.LowerCorner.Y;

    /// <summary>
    /// The opposite edge stays and the width takes up the difference. With corners at X 10 and 110
    /// and pivot 0.5, the value 30 gives SizeDelta.X 80 and AnchoredPosition.X 70.
    /// </summary>
    public static void SetLeft(this Element element, float value) =>
        element.SetCorners(element.LowerCorner with { X = value }, element.UpperCorner);

    public static void SetRight(this Element element, float value) =>
        element.SetCorners(element.LowerCorner, element.UpperCorner with { X = -value });

    public static void SetTop(this Element element, float value) =>
        element.SetCorners(element.LowerCorner, element.UpperCorner with { Y = -value });

    public static void SetBottom(this Element element, float value) =>
        element.SetCorners(element.LowerCorner with { Y = value }, element.UpperCorner);

    /// <summary>
    /// A positive value moves the edge inwards and so shrinks the element; the result is read back
    /// from the element.
    /// </summary>
    public static float AddLeft(this Element element, float value)
    {
        element.SetLeft(element.GetLeft() + value);
        return element.GetLeft();
    }

    public static float AddRight(this Element element, float value)
    {
        element.SetRight(element.GetRight() + value);
        return element.GetRight();
    }

    public static float AddTop(this Element element, float value)
    {
        element.SetTop(element.GetTop() + value);
        return element.GetTop();
    }

    public static float AddBottom(this Element element, float value)
    {
        element.SetBottom(element.GetBottom() + value);
        return element.GetBottom();
    }

    public static float RemoveLeft(this Element element, float value) => element.AddLeft(-value);

    public static float RemoveRight(this Element element, float value) => element.AddRight(-value);

    public static float RemoveTop(this Element element, float value) => element.AddTop(-value);

    public static float RemoveBottom(this Element element, float value) =>
        element.AddBottom(-value);

    public static void AddRectOffsets(this Element element, RectOffset offset)
    {
        element.AddBottom(offset.Bottom);
        element.AddTop(offset.Top);
        element.AddLeft(offset.Left);
        element.AddRight(offset.Right);
    }

    public static void RemoveRectOffsets(this Element element, RectOffset offset) =>
        element.AddRectOffsets(new(-offset.Left, -offset.Right, -offset.Top, -offset.Bottom));

    /// <summary>Takes over everything that places the other one.</summary>
    public static void Set(this Element element, Element other)
    {
        // Named in full because a plain Set(element, other) would call this method again without
        // end.
        Scene.TransformExtensions.Set(element, other);
        element.Pivot = other.Pivot;
        element.AnchorMin = other.AnchorMin;
        element.AnchorMax = other.AnchorMax;
        element.AnchoredPosition = other.AnchoredPosition;
        element.SizeDelta = other.SizeDelta;
    }

    extension(Element element)
    {
        // Position 60, size 100 and pivot 0.5 put this corner at 10 and the upper one at 110.
        Vector2 LowerCorner => element.AnchoredPosition - element.SizeDelta * element.Pivot;

        Vector2 UpperCorner => element.LowerCorner + element.SizeDelta;

        void SetCorners(Vector2 lower, Vector2 upper)
        {
            // The size must be set first, as the next line needs the new one to undo the
            // subtraction in LowerCorner.
            element.SizeDelta = upper - lower;
            element.AnchoredPosition = lower + element.SizeDelta * element.Pivot;
        }
    }
}
