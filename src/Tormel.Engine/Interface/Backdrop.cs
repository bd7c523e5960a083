using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>
/// Blurs and tints all that lies below it, the scene included, and keeps presses from it. A direct child of a root.
/// Once it has its full strength the scene behind it stands still, so that it needn't be drawn again.
/// </summary>
public sealed class Backdrop : Element
{
    internal SKImage? Image { get; private set; }
    internal int SeenBelow { get; private set; }

    /// <summary>How far colours run into each other, in pixels of the column.</summary>
    public float Blur { get; set; } = 34;
    public Color TopTint { get; set; } = Color.White;
    public Color BottomTint { get; set; } = Color.White;

    public Backdrop(Node? parent = null)
        : base("backdrop", parent)
    {
        CatchesPointer = true;
        Fill();
    }

    /// <summary>Covers the whole window, not only the column.</summary>
    protected internal override bool Contains(Vector2 point) => true;

    internal void Keep(SKImage image, int seenBelow)
    {
        Image?.Dispose();
        Image = image;
        SeenBelow = seenBelow;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Image?.Dispose();
        Image = null;
    }
}
