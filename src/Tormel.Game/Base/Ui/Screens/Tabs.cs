/*
 * Draws a sunken bar with a row of tabs inside a scroll view and keeps the number of the chosen
 * one. A press goes through Press to the Selected setter, which marks the tabs anew, scrolls to
 * the chosen one where there is room to scroll, and calls the handler last. With a Pager, each
 * side sets the other, and the test for an unchanged value ends that circle. The tabs take their
 * colours from their own state and from the ground that the whole bar stands on.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Screens;

/// <summary>
/// Things of which one is chosen, side by side: in the header they are pages. Where there are too many for their room, they
/// are scrolled.
/// </summary>
public sealed class Tabs : Element
{
    const float Radius = 44;

    /// <summary>Texts may shrink so far before the tabs rather run on.</summary>
    const float Tightest = 0.8f;

    readonly Row row = new() { Across = Align.Stretch };
    readonly ScrollView strip;
    readonly Action<int> turned;
    int selected;

    /// <param name="turned">Hears the number of the page that was chosen.</param>
    /// <param name="pages">An empty icon = the name alone.</param>
    public Tabs(Action<int> turned, params ReadOnlySpan<(string Icon, string Name)> pages)
        : base("tabs")
    {
        this.turned = turned;
        strip = new ScrollView(row, isHorizontal: true, hasBar: false) { HasSoftEnds = true };
        strip.Fill();
        this.Put(strip);
        // Children.Count is read before the tab is put in, so the first gets 0 and Index equals
        // the place in row.Children, by which Selected, Mark and Resized look tabs up.
        foreach (var (icon, name) in pages)
            row.Put(new Tab(this, row.Children.Count, icon, name, Press));
        // Marks tab 0, the default of selected, without calling turned.
        Show();
    }

    /// <summary>Turns with the pages of a pager, whichever of the two the player uses.</summary>
    public Tabs(Pager pager, params ReadOnlySpan<(string Icon, string Name)> pages)
        : this(page => pager.Page = page, pages) => pager.Turned += page => Selected = page;

    public int Selected
    {
        get => selected;
        set
        {
            if (selected == value)
                return;
            // Stored before turned is called, so that a pager answering with the same page finds
            // nothing left to change.
            selected = value;
            Show();
            if (strip.Range > 0)
                strip.ShowAt((Element)row.Children[value]);
            turned(value);
        }
    }

    /// <summary>Something new waits on a page.</summary>
    public void Mark(int page, Func<bool> hasNews)
    {
        var badge = new Badge("!", 40);
        var tab = (Element)row.Children[page];
        tab.Put(badge.At(Vector2.One, -26, -26));
        tab.Add(new Refreshing(() => badge.Active = hasNews()));
    }

    /// <summary>Leads back to the beginning of the page. Without it the chosen tab takes no press.</summary>
    public Action? PressedAgain
    {
        get;
        set
        {
            field = value;
            // IsInteractable of the chosen tab depends on this handler and is worked out only when
            // IsSelected is set, so the tabs must be marked again.
            Show();
        }
    }

    /// <summary>
    /// The search starts at the parent; with no parent or no ground there, the comparison with null
    /// gives false.
    /// </summary>
    bool IsOnViolet => (Parent as Element)?.GetInParents<IGround>()?.Ink == Color.White;

    protected override void Resized()
    {
        var needs = row.Children.Sum(static tab => ((Element)tab).Needs().X);
        // Tabs that need 1000 could shrink to 800: at a width of 850 the row takes 850 and they
        // are squeezed, at 700 it keeps 1000 and scrolls.
        var runsOn = needs * Tightest > Size.X;
        row.Width = runsOn ? needs : Size.X;
        strip.ScrollTo(runsOn ? strip.OffsetOf((Element)row.Children[selected]) : 0, seconds: 0);
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(
            Shapes.Box(0, 0, Size.X, Size.Y),
            Radius,
            IsOnViolet ? Color.Hex(0x3A1FA6, 0.45f) : Configs.Theme.Well
        );

    void Press(Tab tab)
    {
        if (tab.IsSelected)
            PressedAgain?.Invoke();
        else
            Selected = tab.Index;
    }

    void Show()
    {
        foreach (var child in row.Children)
            if (child is Tab tab)
                tab.IsSelected = tab.Index == selected;
    }

    sealed class Tab : UiButtonBase, IGround
    {
        readonly Tabs owner;
        readonly Row face;

        public int Index { get; }

        /// <summary>
        /// On violet the chosen tab has violet ink on a white box and the others white; elsewhere
        /// the chosen one has white ink on a violet box and the others Ink2.
        /// </summary>
        public Color Ink =>
            (IsSelected, owner.IsOnViolet) switch
            {
                (true, true) => Configs.Theme.Violet.Face,
                (false, false) => Configs.Theme.Ink2,
                _ => Color.White,
            };
        public Color Ink2 => Ink;

        public bool IsSelected
        {
            get;
            set
            {
                field = value;
                IsInteractable = !value || owner.PressedAgain != null;
                // Ink changes with IsSelected and is the ground colour for the label and icon, so
                // they are redrawn along with the tab.
                foreach (var part in face.Children)
                    ((Element)part).Redraw();
                Redraw();
            }
        }

        public Tab(Tabs owner, int index, string icon, string name, Action<Tab> click)
            : base(name)
        {
            this.owner = owner;
            Index = index;
            Grow = 1;
            face = Kit.Row(new UiLabel(name, new(36, FontWeight.Black, Tones.Ink)));
            if (icon.Length > 0)
            {
                face.Put(Kit.Icon(icon, 42));
                // The label is already in the row, so the icon has to be moved before it.
                face.Children[^1].SetAsFirstSibling();
            }
            face.Spacing = 14;
            face.Padding = new(24, 0);
            face.Fill();
            this.Put(face);
            AddClickListener(_ => click(this));
        }

        /// <summary>Its name may shrink a little.</summary>
        protected override bool GivesWay => true;

        protected override Vector2 Measure(float width) => face.Needs();

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y).Inset(10);
            if (IsSelected)
            {
                Shades.Draw(canvas, box, Radius - 8, 6, 14, 0.3f);
                canvas.FillBox(
                    box,
                    Radius - 8,
                    owner.IsOnViolet ? Color.White : Configs.Theme.Violet.Face
                );
            }
            else if (IsHovered)
                canvas.FillBox(box, Radius - 8, Ink.WithAlpha(0.12f));
            if (ShowsFocus)
                canvas.DrawFocus(box, Radius - 8, 0);
        }
    }
}
