namespace Tormel.Game.Base.Ui.Screens;

/// <summary>
/// A screen as wide as the column: a violet header with the way back and a title, and a list below it. <see cref="Build"/>
/// names what is in the list, from top to bottom, and is called at each opening.
/// </summary>
public abstract class FullScreen : ModalUiScreen
{
    const float Margin = 32;
    const float RowGap = 34;
    const float RowDelay = 0.03f;
    const int RowsInSight = 12;

    /// <summary>Free sky at each side of the screen that arrows need to stand there.</summary>
    const float RoomForArrows = 160;

    /// <summary>With so little they reach into the margin. On pages that is better than to stand on their cards.</summary>
    const float LeastRoomForArrows = 56;

    /// <summary>Rows swing over by a tenth of it.</summary>
    const float Run = 420;

    ScreenSheet sheet = null!;
    UiLabel title = null!;
    ScrollArrows? arrows;
    Tabs? tabs;
    Pager? pager;
    readonly List<ScrollView> pageLists = [];
    (string Text, float Right) titleRoom;

    /// <summary>The text in the header.</summary>
    protected abstract string Title { get; }

    /// <summary>The dock stays visible: the list ends above it.</summary>
    protected virtual bool IsOverDock => false;

    /// <summary>The sheet ends below its last row instead of at the foot of the window.</summary>
    protected virtual bool IsShort => false;

    /// <summary>What can be scrolled.</summary>
    protected Column List { get; private set; } = null!;
    protected ScrollView Scroll { get; private set; } = null!;

    /// <summary>Something comes about that the player watches: nothing takes a press but the way out.</summary>
    protected bool IsBusy
    {
        set
        {
            ((Element)Scroll.Parent!).IsInteractive = sheet.Foot.IsInteractive = !value;
            if (tabs != null)
                tabs.IsInteractive = !value;
        }
    }

    protected abstract void Build();

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        sheet?.Parent?.Destroy();
        List = new Column
        {
            Along = Align.Start,
            Across = Align.Stretch,
            Spacing = RowGap,
            Padding = new(Margin, 38, Margin, IsOverDock ? 300 : 60),
        };
        sheet = new ScreenSheet(IsOverDock);
        Scroll = sheet.Show(List);
        pager = null;
        BackButton = Kit.IconButton("back", 52);
        title = new UiLabel(Title, UiLabelStyle.ScreenTitle)
        {
            Shadow = new(Color.Hex(0x2B1590, 0.55f), 6),
            SizeDelta = new(760, 90),
        };
        sheet.Header.Put(
            BackButton.At(new(0, 1), Margin, -84).PivotAt(0, 0.5f),
            title.At(new(0.5f, 1), y: -84)
        );
        var back = new BackAreaView(this)
        {
            ModalCategory = entity.hasModalCategory
                ? entity.modalCategory.Value
                : ModalCategory.Screen,
        };
        back.Put(sheet);
        Root.Put(back);
        Build();
        if (IsShort)
            sheet.EndBelow(List);
    }

    /// <summary>The rows follow the screen from the right, one after another.</summary>
    protected override void MoveIn(Timeline motion, bool isResuming)
    {
        base.MoveIn(motion, isResuming);
        if (isResuming)
            return;
        var rows = List
            .Children.Take(RowsInSight)
            .Select(
                static (row, i) =>
                    new EntranceRow(i * RowDelay, row, Rise: 0, Clickable: false, Aside: Run)
            );
        Entrance.Play(Scope, [.. rows]);
    }

    protected void Add(params ReadOnlySpan<Element> rows) => List.Put(rows);

    /// <summary>What stays above the list while that is scrolled.</summary>
    protected void Above(params ReadOnlySpan<Element> parts) => sheet.Top.Show(parts);

    /// <summary>What stays below the list: a price, a button.</summary>
    protected void Below(params ReadOnlySpan<Element> parts)
    {
        sheet.Foot.Show(parts);
        // There is nothing left that the list would have to run behind.
        List.Padding = List.Padding with { Bottom = 60 };
    }

    /// <summary>Scrolls until a part of the list is in the middle, or as close to it as the list allows.</summary>
    /// <param name="seconds">0 = it stands there from the beginning.</param>
    protected void BringIntoSight(Element part, float seconds = 0.35f) =>
        // The list has its length only after this step.
        Scope.After(
            0,
            () =>
            {
                if (part.IsAlive)
                    Scroll.ShowAt(part, seconds);
            },
            slot: "sight",
            unscaled: true
        );

    /// <summary>Buttons that lead to both ends of a long list, or of the page that is open.</summary>
    protected void Arrows()
    {
        var screen = Host.Current.Screen;
        PlaceArrows();
        pager?.Turned += _ => PlaceArrows();
        screen.Resized += PlaceArrows;
        Scope.OnEnd(() => screen.Resized -= PlaceArrows);
    }

    /// <summary>Beside the screen where the window has room for them.</summary>
    void PlaceArrows()
    {
        arrows?.Destroy();
        var list = pager == null ? Scroll : pageLists[pager.Page];
        var room = (Host.Current.Screen.Area.Width - Screen.ColumnWidth) / 2;
        if (room > (pager == null ? RoomForArrows : LeastRoomForArrows))
            ((Element)Scroll.Parent!).Put(arrows = new ScrollArrows(list, room));
        else
            list.Put(arrows = new ScrollArrows(list));
    }

    /// <summary>Empties the list for another page.</summary>
    protected void Clear()
    {
        foreach (var row in List.Children.ToArray())
            row.Destroy();
        Scroll.ScrollTo(0, seconds: 0);
    }

    /// <summary>Another text in the header, for a page of its own.</summary>
    protected void Rename(string name) => title.LocalizeTextKey = name;

    /// <summary>Something in the right corner of the header: coins, as a rule.</summary>
    protected void Corner(Element element)
    {
        sheet.Header.Put(element.At(Vector2.One, -Margin, -84).PivotAt(1, 0.5f));
        titleRoom = default;
        // Coins and clocks change their width.
        Scope.EveryStep(() => PlaceTitle(Screen.ColumnWidth - element.Size.X - 2 * Margin));
    }

    /// <summary>In the middle of the header; a long one moves away from the corner before it gets smaller.</summary>
    void PlaceTitle(float right)
    {
        const float left = 170;
        const float middle = Screen.ColumnWidth / 2;
        if (titleRoom == (title.Text, right))
            return;
        titleRoom = (title.Text, right);
        title.Width = Math.Min(title.FullWidth, right - left);
        title.AnchoredPosition = new(Math.Min(0, right - title.Width / 2 - middle), -84);
    }

    /// <summary>
    /// Pages side by side in the place of the list, turned by their tabs or by a swipe. Each is a list of its own: what
    /// is to stand on it goes into the column that <paramref name="pages"/> are given for.
    /// </summary>
    protected Pager Pages(params ReadOnlySpan<(string Icon, string Name, Column Content)> pages)
    {
        pager = new Pager((Element)Scroll.Parent!);
        pager.Fill();
        pageLists.Clear();
        Scroll.Active = false;
        var tabs = new (string, string)[pages.Length];
        for (var i = 0; i < pages.Length; i++)
        {
            var (icon, name, content) = pages[i];
            tabs[i] = (icon, name);
            content.Along = Align.Start;
            content.Across = Align.Stretch;
            content.Spacing = RowGap;
            content.Padding = List.Padding;
            var list = new ScrollView(content, pager.AddPage());
            list.Fill();
            pageLists.Add(list);
        }
        Tabs(new(pager, tabs));
        return pager;
    }

    /// <summary>A mark on a tab for as long as something waits on its page. Below 0 there is no such page.</summary>
    protected void MarkTab(int page, Func<bool> hasNews)
    {
        if (page >= 0)
            tabs?.Mark(page, hasNews);
    }

    /// <summary>Tabs in the header.</summary>
    protected void Tabs(Tabs tabs)
    {
        this.tabs = tabs;
        sheet.HeaderHeight = 332;
        sheet.Header.Put(tabs.Sized(1016, 124).At(new(0.5f, 1), y: -234));
    }
}
