using System.Numerics;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>
/// A rectangle of the interface. Its place comes from anchors (shares of the parent's rectangle), an offset and a
/// size, y up; its world position is its screen point. In a row, column or grid the place comes from there.
/// </summary>
public partial class Element(string name = "", Node? parent = null)
    : Node(name, parent),
        IFade,
        IInteractive
{
    /// <summary>Lower left anchor, as shares of the parent.</summary>
    public Vector2 AnchorMin
    {
        get;
        set => Place(ref field, value);
    } = new(0.5f);

    /// <summary>Upper right anchor, as shares of the parent.</summary>
    public Vector2 AnchorMax
    {
        get;
        set => Place(ref field, value);
    } = new(0.5f);

    /// <summary>The point of the element that stands on its anchored position and that it turns and grows about.</summary>
    public Vector2 Pivot
    {
        get;
        set => Place(ref field, value);
    } = new(0.5f);

    /// <summary>Both anchors in one point.</summary>
    public Vector2 Anchor
    {
        get => AnchorMin;
        set => AnchorMin = AnchorMax = value;
    }

    /// <summary>Offset from its anchors, or from its seat in a row, column or grid.</summary>
    public Vector2 AnchoredPosition
    {
        get;
        set
        {
            field = value;
            StandWithOffset();
        }
    }

    public override Vector3 LocalOffset
    {
        get => new(AnchoredPosition, 0);
        set => AnchoredPosition = new(value.X, value.Y);
    }

    /// <summary>
    /// Its size where both anchors meet, else what it is larger than the anchored area. Until it is set, the content
    /// decides.
    /// </summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => SetSize(value, width: true, height: true);
    }

    /// <summary>Setting it leaves the height as it is.</summary>
    public float Width
    {
        get => Size.X;
        set => SetSize(new(value, sizeDelta.Y), width: true, hasHeight);
    }

    /// <summary>Setting it leaves the width as it is.</summary>
    public float Height
    {
        get => Size.Y;
        set => SetSize(new(sizeDelta.X, value), hasWidth, height: true);
    }

    /// <summary>The least that a row, column or grid gives it.</summary>
    public Vector2 MinSize
    {
        get;
        set => SetContent(ref field, value);
    }

    /// <summary>Its share of the room that a row or column has left over.</summary>
    public float Grow
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            (Parent as Element)?.ContentChanged();
        }
    }

    /// <summary>Stands by its anchors although its parent is a row, column or grid.</summary>
    public bool IgnoresLayout
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            // Between two anchors it asked for less than its own size.
            freeNeeds = fittedNeeds = null;
            (Parent as Element)?.ContentChanged();
            PlaceIsOld();
        }
    }

    /// <summary>Fades this element with all that is in it.</summary>
    public float Alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            LookChanged();
        }
    } = 1;

    /// <summary>Takes presses; otherwise they go to what lies below.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>False keeps presses from this element and all that is in it.</summary>
    public bool IsInteractive { get; set; } = true;

    /// <summary>Fills its parent, up to a margin on every side.</summary>
    public void Fill(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        AnchoredPosition = Vector2.Zero;
        SizeDelta = new(-2 * margin);
    }
}
