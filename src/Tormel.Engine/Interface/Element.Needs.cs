using System.Numerics;

namespace Tormel.Engine.Interface;

// How much room it needs. It remembers the answer until its content changes.
public partial class Element
{
    bool isMeasuring;
    Vector2? freeNeeds;
    Vector2? fittedNeeds;
    float fittedWidth;

    /// <summary>
    /// What its content needs when it may be <paramref name="width"/> wide. Children are asked for their
    /// <see cref="Needs"/>: they have no size yet.
    /// </summary>
    protected virtual Vector2 Measure(float width) => Vector2.Zero;

    /// <summary>What a layout should give it when it may be <paramref name="width"/> wide.</summary>
    public Vector2 Needs(float width = float.PositiveInfinity)
    {
        if (OwnsWidth)
            width = sizeDelta.X;
        if (float.IsPositiveInfinity(width))
            return freeNeeds ??= FindNeeds(width);
        if (fittedNeeds is { } known && fittedWidth == width)
            return known;
        fittedWidth = width;
        fittedNeeds = FindNeeds(width);
        return fittedNeeds.Value;
    }

    Vector2 MeasureContent(float width)
    {
        isMeasuring = true;
        try
        {
            return Measure(width);
        }
        catch (Exception error)
        {
            Report(error);
            return Vector2.Zero;
        }
        finally
        {
            isMeasuring = false;
        }
    }

    bool IsSeated => Parent is Element { SeatsChildren: true } && !IgnoresLayout;

    /// <summary>Its height was set, and doesn't follow from what is in it.</summary>
    protected bool HasFixedHeight => hasHeight;

    // Between two anchors the size that was set is only a margin.
    private protected bool OwnsWidth => hasWidth && (IsSeated || AnchorMin.X == AnchorMax.X);
    bool OwnsHeight => hasHeight && (IsSeated || AnchorMin.Y == AnchorMax.Y);

    Vector2 FindNeeds(float width)
    {
        var needs = OwnsWidth && OwnsHeight ? sizeDelta : MeasureContent(width);
        if (OwnsWidth)
            needs.X = sizeDelta.X;
        if (OwnsHeight)
            needs.Y = sizeDelta.Y;
        return Vector2.Max(MinSize, needs);
    }

    /// <summary>Sets something that the room it needs depends on.</summary>
    protected void SetContent<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        ContentChanged();
        Redraw();
    }

    /// <summary>Call when <see cref="Measure"/> may answer differently from now on.</summary>
    protected internal void ContentChanged()
    {
        if (!placeIsOld && !NeedsHaveChanged())
        {
            if (SeatsChildren)
                ChildPlacesAreOld();
            return;
        }
        freeNeeds = fittedNeeds = null;
        if (IsSeated)
            ((Element)Parent!).ContentChanged();
        else
        {
            PlaceIsOld();
            (Parent as Element)?.ChildNeedsChanged();
        }
    }

    /// <summary>A child that it doesn't seat itself needs another size now.</summary>
    protected virtual void ChildNeedsChanged() { }

    // Most texts and counters change without changing their size: then nothing around them moves.
    bool NeedsHaveChanged()
    {
        var (free, fitted) = (freeNeeds, fittedNeeds);
        freeNeeds = fittedNeeds = null;
        return free == null && fitted == null
            || free != null && free != Needs()
            || fitted != null && fitted != Needs(fittedWidth);
    }
}
