namespace Tormel.Game.Base.Ui.Screens;

/// <summary>Two buttons over a long list that lead to its ends; each shows while there is some way to go.</summary>
public sealed class ScrollArrows : Element
{
    const float HideMargin = 200;
    const float Speed = 3000;
    const float LongestWay = 0.8f;
    const float FromEdge = 100;
    const float HalfWidth = 50;

    /// <summary>Over a list they stand right of its middle, between the names and the numbers of its rows.</summary>
    const float BetweenTexts = 185;

    readonly ScrollView list;
    readonly UiButton up;
    readonly UiButton down;

    /// <param name="roomBeside">With any they stand there, to the right of what they are put on.</param>
    public ScrollArrows(ScrollView list, float roomBeside = 0)
        : base("scroll arrows")
    {
        this.list = list;
        up = Kit.IconButton("up", () => ScrollTo(0));
        down = Kit.IconButton("down", () => ScrollTo(list.Range));
        Fill();
        var (side, x) =
            roomBeside > 0 ? (1, Math.Min(90, roomBeside - HalfWidth)) : (0.5f, BetweenTexts);
        this.Put(
            up.At(new Vector2(side, 1), x, -FromEdge),
            down.At(new Vector2(side, 0), x, FromEdge)
        );
        list.Scrolled += Refresh;
        Refresh();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        list.Scrolled -= Refresh;
    }

    void ScrollTo(float offset) =>
        list.ScrollTo(offset, Math.Min(LongestWay, MathF.Abs(offset - list.Offset) / Speed));

    void Refresh()
    {
        var isLong = list.Range > HideMargin;
        up.Active = isLong && list.Offset > 1;
        down.Active = isLong && list.Offset < list.Range - 1;
    }
}
