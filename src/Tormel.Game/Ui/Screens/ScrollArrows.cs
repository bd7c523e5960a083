namespace Tormel.Game.Ui.Screens;

/// <summary>Two buttons over a long list that lead to its ends; each shows while there is some way to go.</summary>
public sealed class ScrollArrows : Element
{
    const float HideMargin = 200;
    const float Speed = 3000;
    const float LongestWay = 0.8f;

    readonly ScrollView list;
    readonly UiButton up;
    readonly UiButton down;

    /// <param name="foot">How far the lower one stands above the list's lower edge.</param>
    public ScrollArrows(ScrollView list, float foot)
        : base("scroll arrows")
    {
        this.list = list;
        up = Kit.IconButton("up", () => ScrollTo(0));
        down = Kit.IconButton("down", () => ScrollTo(list.Range));
        Fill();
        this.Put(up.At(new(0.5f, 1), 0, -100), down.At(new(0.5f, 0), 0, foot));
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
