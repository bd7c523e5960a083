namespace Tormel.Game.Base.Ui;

/// <summary>Short words for putting elements together.</summary>
public static class Elements
{
    /// <summary>Hangs elements below this one, in their order.</summary>
    public static void Put(this Element parent, params ReadOnlySpan<Element> children)
    {
        foreach (var child in children)
            child.SetParent(parent, keepWorld: false);
    }

    /// <summary>Takes the room that its row or column has left over.</summary>
    public static T Growing<T>(this T element, float share = 1)
        where T : Element
    {
        element.Grow = share;
        return element;
    }

    public static T Wide<T>(this T element, float width)
        where T : Element
    {
        element.Width = width;
        return element;
    }

    public static T High<T>(this T element, float height)
        where T : Element
    {
        element.Height = height;
        return element;
    }

    public static T Sized<T>(this T element, float width, float height)
        where T : Element
    {
        element.SizeDelta = new(width, height);
        return element;
    }

    /// <summary>Stands at a point of its parent (shares from the lower left) with an offset, outside of any layout.</summary>
    public static T At<T>(this T element, Vector2 anchor, float x = 0, float y = 0)
        where T : Element
    {
        element.IgnoresLayout = true;
        element.Anchor = anchor;
        element.AnchoredPosition = new(x, y);
        return element;
    }

    /// <summary>The point of it that stands on its place, from (0, 0) lower left to (1, 1).</summary>
    public static T PivotAt<T>(this T element, float x, float y)
        where T : Element
    {
        element.Pivot = new(x, y);
        return element;
    }

    public static T Shown<T>(this T element, bool shown)
        where T : Element
    {
        element.Active = shown;
        return element;
    }
}
