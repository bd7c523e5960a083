using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Layouts;

/// <summary>Children beside or below each other; what is left over goes to those that grow.</summary>
public abstract class Line(string name, Node? parent) : Group(name, parent)
{
    /// <summary>Where the children stand across the line.</summary>
    public Align Across
    {
        get;
        set => SetContent(ref field, value);
    } = Align.Center;

    /// <summary>Where all of them stand along the line when there is room left and none grows.</summary>
    public Align Along
    {
        get;
        set => SetContent(ref field, value);
    } = Align.Center;

    protected float Gaps => Math.Max(0, Seated.Count - 1) * Spacing;

    protected float Growth => Seated.Sum(static child => child.Grow);

    /// <summary>How much of the free room lies before something that is placed so.</summary>
    protected static float Before(Align align) =>
        align switch
        {
            Align.Center => 0.5f,
            Align.End => 1,
            _ => 0,
        };
}
