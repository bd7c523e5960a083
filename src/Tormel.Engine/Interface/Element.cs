using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Maths;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>
/// A rectangle of the interface. Its place comes from anchors (shares of the parent's rectangle), an offset and a
/// size, y up; its world position is its screen point.
/// </summary>
public class Element(string name = "", Node? parent = null) : Node(name, parent), IFade
{
    /// <summary>Lower left anchor, as shares of the parent.</summary>
    public Vector2 AnchorMin { get; set; } = new(0.5f);

    /// <summary>Upper right anchor, as shares of the parent.</summary>
    public Vector2 AnchorMax { get; set; } = new(0.5f);

    /// <summary>The point of the element that stands on its anchored position and that it turns and grows about.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);
    public Vector2 AnchoredPosition { get; set; }

    /// <summary>Its size where both anchors meet, else what it is larger than the anchored area.</summary>
    public Vector2 SizeDelta { get; set; }

    /// <summary>Size after layout.</summary>
    public Vector2 Size => throw new NotImplementedException();

    /// <summary>Where it is on the screen, turned or scaled parents included.</summary>
    public Rect ScreenRect => throw new NotImplementedException();

    /// <summary>Fades this element with all that is in it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Takes presses; otherwise they go to what lies below.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>False keeps presses from this element and all that is in it.</summary>
    public bool IsInteractive { get; set; } = true;

    /// <summary>Space that a row, column or grid gives it at least; null = its content decides.</summary>
    public Vector2? MinSize { get; set; }
    public Vector2? PreferredSize { get; set; }
    public bool IgnoresLayout { get; set; }

    /// <summary>Draws itself into (0, 0, Size), y down, before its children.</summary>
    protected virtual void Draw(SKCanvas canvas) { }

    /// <summary>What it needs for its content, for layouts and auto-sizing.</summary>
    protected virtual Vector2 Measure() => Vector2.Zero;

    /// <summary>Call when the picture changed; an interface at rest is not drawn again.</summary>
    public void Redraw() => throw new NotImplementedException();
}
