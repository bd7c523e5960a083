using System.Numerics;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface;

// Places are worked out when somebody asks for them: a change only marks what it touches as old.
public partial class Element
{
    bool placeIsOld = true;
    bool hasWidth;
    bool hasHeight;
    Vector2 sizeDelta;
    Vector2 size;

    /// <summary>Where the pivot stands without an offset, seen from the parent's pivot.</summary>
    Vector2 home;

    /// <summary>Size after layout.</summary>
    public Vector2 Size
    {
        get
        {
            Settle();
            return size;
        }
    }

    /// <summary>The upright rectangle around it on the screen, turned or scaled parents included.</summary>
    public Rect ScreenRect
    {
        get
        {
            var world = World;
            var low = -Pivot * size;
            var high = low + size;
            var a = ToScreen(low, world);
            var b = ToScreen(new(high.X, low.Y), world);
            var c = ToScreen(new(low.X, high.Y), world);
            var d = ToScreen(high, world);
            var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
            var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
            return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    public override Matrix4x4 World
    {
        get
        {
            Settle();
            return base.World;
        }
    }

    public override Vector3 LocalPosition
    {
        get
        {
            Settle();
            return base.LocalPosition;
        }
        set
        {
            Settle();
            AnchoredPosition = new Vector2(value.X, value.Y) - home;
        }
    }

    /// <summary>Rows, columns and grids place their children themselves.</summary>
    internal virtual bool SeatsChildren => false;

    internal virtual void SeatChildren() { }

    /// <summary>Gets narrower than it needs when a row has too little room.</summary>
    protected internal virtual bool GivesWay => false;

    /// <summary>By how much at most: texts can shrink, the pictures beside them can't.</summary>
    internal virtual float Slack => GivesWay ? Needs().X : 0;

    /// <summary>Called when it has got another size.</summary>
    protected virtual void Resized() { }

    /// <summary>Called when one of its children has got another size.</summary>
    protected internal virtual void ChildResized(Element child) { }

    /// <summary>Puts it into a rectangle of its parent, seen from the parent's upper left corner, y down.</summary>
    internal void Seat(float x, float y, Vector2 newSize)
    {
        var parent = (Element)Parent!;
        var corner = new Vector2(x, parent.size.Y - y - newSize.Y);
        Stand(corner + Pivot * newSize - parent.Pivot * parent.size, newSize);
    }

    /// <summary>Leaves it where the last layout has put it.</summary>
    internal void KeepSeat() => Stand(home, size);

    protected void PlaceIsOld()
    {
        if (placeIsOld)
            return;
        MarkPlaces();
        Moved();
        LookChanged();
    }

    void ChildPlacesAreOld()
    {
        for (var i = 0; i < Children.Count; i++)
            (Children[i] as Element)?.PlaceIsOld();
    }

    void MarkPlaces()
    {
        if (placeIsOld)
            return;
        placeIsOld = true;
        for (var i = 0; i < Children.Count; i++)
            (Children[i] as Element)?.MarkPlaces();
    }

    /// <summary>Works out its place if that is old.</summary>
    protected void Settle()
    {
        if (placeIsOld)
            FindPlace();
    }

    /// <summary>Works out all places in it, so that drawing only looks.</summary>
    internal void SettleAll()
    {
        if (!Active)
            return;
        Settle();
        for (var i = 0; i < Children.Count; i++)
            (Children[i] as Element)?.SettleAll();
    }

    protected virtual void FindPlace()
    {
        if (isMeasuring)
            throw new InvalidOperationException($"{Name} is measured by sizes that depend on it.");
        var parent = Parent as Element;
        parent?.Settle();
        if (parent is { SeatsChildren: true } && !IgnoresLayout && Active)
            parent.SeatChildren();
        if (placeIsOld)
            StandByAnchors(parent);
    }

    void StandByAnchors(Element? parent)
    {
        var room = parent?.size ?? Vector2.Zero;
        var area = (AnchorMax - AnchorMin) * room;
        var newSize = area + sizeDelta;
        var asksWidth = !hasWidth && AnchorMin.X == AnchorMax.X;
        var asksHeight = !hasHeight && AnchorMin.Y == AnchorMax.Y;
        if (asksWidth || asksHeight)
        {
            var needs = Needs(asksWidth ? float.PositiveInfinity : newSize.X);
            newSize = new(asksWidth ? needs.X : newSize.X, asksHeight ? needs.Y : newSize.Y);
        }
        var corner = AnchorMin * room - (parent?.Pivot ?? Vector2.Zero) * room;
        Stand(corner + area * Pivot, newSize);
    }

    /// <summary>Takes its place until something changes.</summary>
    protected void Stand(Vector2 newHome, Vector2 newSize)
    {
        placeIsOld = false;
        home = newHome;
        StandWithOffset();
        if (size == newSize)
            return;
        size = newSize;
        Redraw();
        TellSize();
    }

    void TellSize()
    {
        try
        {
            Resized();
            (Parent as Element)?.ChildResized(this);
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    void StandWithOffset()
    {
        var position = new Vector3(home + AnchoredPosition, 0);
        if (!placeIsOld && base.LocalPosition != position)
            base.LocalPosition = position;
    }

    void Place(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        PlaceIsOld();
    }

    void SetSize(Vector2 value, bool width, bool height)
    {
        if (sizeDelta == value && hasWidth == width && hasHeight == height)
            return;
        sizeDelta = value;
        hasWidth = width;
        hasHeight = height;
        if (OwnsWidth || OwnsHeight)
            ContentChanged();
        PlaceIsOld();
    }

    static Vector2 ToScreen(Vector2 point, in Matrix4x4 world)
    {
        var screen = Vector3.Transform(new Vector3(point, 0), world);
        return new(screen.X, screen.Y);
    }
}
