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
    /// <summary>
    /// Drawings for which a picture does that is still fading: it is so blurred that nobody sees its age.
    /// </summary>
    const int UsesWhileFading = 4;

    int seenBelow;
    int usesLeft;

    internal SKImage? Image { get; private set; }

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

    /// <summary>Whether its picture will do for the next drawing.</summary>
    /// <param name="below">A number that changes with what lies below it; of the scene only the sky counts.</param>
    internal bool IsUpToDate(int below) =>
        Image != null && (Alpha == 1 ? usesLeft < 0 && seenBelow == below : usesLeft-- > 0);

    internal void Keep(SKImage image, int below)
    {
        Image?.Dispose();
        Image = image;
        seenBelow = below;
        usesLeft = Alpha == 1 ? -1 : UsesWhileFading - 1;
    }

    /// <summary>The next time something else lies below it.</summary>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Forget();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Forget();
    }

    void Forget()
    {
        Image?.Dispose();
        Image = null;
    }
}
