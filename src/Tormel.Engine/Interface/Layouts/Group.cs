using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Layouts;

/// <summary>Seats its children one after another. Inactive ones take no room.</summary>
public abstract class Group(string name, Node? parent) : Element(name, parent)
{
    bool isSeating;

    protected List<Element> Seated { get; } = [];

    public Padding Padding
    {
        get;
        set => SetContent(ref field, value);
    }

    /// <summary>Room between two children.</summary>
    public float Spacing
    {
        get;
        set => SetContent(ref field, value);
    }

    /// <summary>False leaves the children where they are, so that they can be moved by hand.</summary>
    public bool IsArranging
    {
        get;
        set
        {
            field = value;
            ContentChanged();
        }
    } = true;

    internal sealed override bool SeatsChildren => true;

    protected internal override bool GivesWay => true;

    protected abstract Vector2 MeasureChildren(float width);

    protected abstract void Arrange(Vector2 room);

    protected sealed override Vector2 Measure(float width)
    {
        CollectSeated();
        var inner = MeasureChildren(width - Padding.Across);
        return inner + new Vector2(Padding.Across, Padding.Down);
    }

    internal sealed override void SeatChildren()
    {
        CollectSeated();
        isSeating = true;
        try
        {
            if (IsArranging)
                Arrange(Size - new Vector2(Padding.Across, Padding.Down));
            else
                foreach (var child in Seated)
                    child.KeepSeat();
        }
        finally
        {
            isSeating = false;
        }
    }

    void CollectSeated()
    {
        // A child that gets its seat may ask for something that makes the group measure itself again.
        if (isSeating)
            return;
        Seated.Clear();
        for (var i = 0; i < Children.Count; i++)
            if (Children[i] is Element { Active: true, IgnoresLayout: false } child)
                Seated.Add(child);
    }
}
