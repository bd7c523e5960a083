using System.Numerics;

namespace Tormel.Engine.Interface;

public partial class Element
{
    /// <summary>False shows it, and all that is in it, as something that can't be used now.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            TellEnabledChanged();
        }
    } = true;

    public bool IsEnabledInHierarchy =>
        IsEnabled && (Parent is not Element parent || parent.IsEnabledInHierarchy);

    /// <summary>It or something around it was enabled or disabled.</summary>
    protected virtual void EnabledChanged() => Redraw();

    void TellEnabledChanged()
    {
        EnabledChanged();
        for (var i = 0; i < Children.Count; i++)
            (Children[i] as Element)?.TellEnabledChanged();
    }

    /// <summary>Whether a press at this point is on it, seen from its upper left corner, y down.</summary>
    protected internal virtual bool Contains(Vector2 point) =>
        point.X >= 0 && point.Y >= 0 && point.X <= size.X && point.Y <= size.Y;

    /// <summary>The top-most element that takes a press at a point, seen from the parent's upper left corner, y down.</summary>
    internal Element? Find(Vector2 point)
    {
        if (!Active || !IsInteractive || Alpha == 0 || !Matrix3x2.Invert(ToParent, out var inside))
            return null;
        point = Vector2.Transform(point, inside);
        if (Clips && !Contains(point))
            return null;
        for (var i = Children.Count - 1; i >= 0; i--)
            if ((Children[i] as Element)?.Find(point) is { } found)
                return found;
        return CatchesPointer && Contains(point) ? this : null;
    }

    /// <summary>Whether it is this element or lies in it.</summary>
    public bool Holds(Element? other)
    {
        for (var element = other; element != null; element = element.Parent as Element)
            if (element == this)
                return true;
        return false;
    }
}
