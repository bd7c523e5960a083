using System.Numerics;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Scrolling;

/// <summary>Pages side by side, each as large as the pager. A flick or a drag of half a page turns to the next.</summary>
public sealed class Pager : ScrollView
{
    /// <summary>Pixels a second that turn the page, however short the way was.</summary>
    const float Flick = 600;

    readonly PageRow pages;
    readonly PageWheel wheel;
    int page;

    public int Count => pages.Children.Count;

    /// <summary>Turned to another page, by hand or by code.</summary>
    public event Action<int>? Turned;

    public Pager(Node? parent = null)
        : base(new PageRow(), parent, isHorizontal: true, hasBar: false)
    {
        pages = (PageRow)Content;
        pages.Pager = this;
        wheel = new(way => Page += way);
    }

    /// <summary>The page shown or on its way.</summary>
    public int Page
    {
        get => page;
        set => TurnTo(value, 0.35f);
    }

    /// <summary>Adds an empty page at the end.</summary>
    public Element AddPage()
    {
        var added = new Element($"page {Count}", pages);
        pages.Arrange();
        return added;
    }

    /// <summary>Turns to the page that the part is on.</summary>
    public override void ShowAt(Element part, float seconds = 0.35f)
    {
        Node? on = part;
        while (on != null && on.Parent != pages)
            on = on.Parent;
        if (on != null)
            TurnTo(on.SiblingIndex, seconds);
    }

    public void TurnTo(int index, float seconds)
    {
        index = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        var isNew = index != page;
        page = index;
        ScrollTo(index * Size.X, seconds);
        if (isNew)
            Turned?.Invoke(index);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        var nearest = (int)MathF.Round(Offset / Math.Max(1, Size.X));
        if (nearest == page && MathF.Abs(Velocity) > Flick)
            nearest += MathF.Sign(Velocity);
        TurnTo(nearest, 0.25f);
    }

    public override void OnWheel(PointerEvent pointer) => wheel.Move(pointer.Wheel);

    public override void OnPointerUp(PointerEvent pointer) => TurnTo(page, 0.25f);

    protected override void Resized()
    {
        pages.Arrange();
        base.Resized();
        ScrollTo(page * Size.X, 0);
    }

    sealed class PageRow() : Element("pages")
    {
        public Pager? Pager { get; set; }

        public void Arrange()
        {
            for (var i = 0; i < Children.Count; i++)
            {
                var child = (Element)Children[i];
                child.AnchorMin = new(i / (float)Children.Count, 0);
                child.AnchorMax = new((i + 1) / (float)Children.Count, 1);
                child.SizeDelta = Vector2.Zero;
            }
            ContentChanged();
        }

        protected override Vector2 Measure(float width) =>
            new(Children.Count * (Pager?.Size.X ?? 0), 0);
    }
}
