using SkiaSharp;

namespace Tormel.Game.Base.Ui.Screens;

/// <summary>The paper of a full screen and its violet header.</summary>
sealed class ScreenSheet : Element
{
    const float Above = 60;

    const float FootRadius = 64;

    /// <summary>How high a strip below the list stands over the dock.</summary>
    const float OverDock = 236;

    /// <summary>How high the rows fade away above the dock, and above a strip.</summary>
    const float DockFade = 160;
    const float StripFade = 60;

    readonly FootFade fade = new();
    readonly Body body = new();
    readonly bool isOverDock;
    float headerHeight;
    bool isShort;

    /// <summary>Stays between the header and the list.</summary>
    public Strip Top { get; } = new(1);

    /// <summary>Stays below the list.</summary>
    public Strip Foot { get; } = new(0);

    public HeaderBand Header { get; } = new();

    public float HeaderHeight
    {
        set
        {
            Header.Height = headerHeight = value;
            Arrange();
        }
    }

    /// <param name="fades">Rows fade out above the dock.</param>
    public ScreenSheet(bool fades)
        : base("sheet")
    {
        CatchesPointer = true;
        isOverDock = fades;
        Fill();
        this.Put(body);
        if (fades)
            this.Put(fade);
        this.Put(Top, Foot, Header);
        HeaderHeight = 168;
    }

    /// <summary>Makes the sheet as short as its list, where that leaves room.</summary>
    public void EndBelow(Element list)
    {
        var height = Header.Height + list.Needs(Screen.ColumnWidth).Y;
        if (height >= Screen.ColumnHeight)
            return;
        isShort = true;
        AnchorMin = Vector2.UnitY;
        Pivot = new(0.5f, 1);
        SizeDelta = new(0, height);
    }

    public ScrollView Show(Element list)
    {
        var scroll = new ScrollView(list, body);
        scroll.Fill();
        return scroll;
    }

    protected override void ChildResized(Element child)
    {
        if (child == Top || child == Foot)
            Arrange();
    }

    /// <summary>The list has what header and strips leave.</summary>
    void Arrange()
    {
        Top.AnchoredPosition = new(0, -headerHeight);
        var foot = 0f;
        if (Foot.Children.Count > 0)
        {
            Foot.AnchoredPosition = new(0, isOverDock ? OverDock : 0);
            foot = Foot.Needs(Screen.ColumnWidth).Y + Foot.AnchoredPosition.Y;
            fade.Cover(foot, StripFade);
        }
        else
            fade.Cover(DockFade, DockFade);
        var top = Top.Children.Count > 0 ? Top.Needs(Screen.ColumnWidth).Y : 0;
        body.AnchoredPosition = new(0, foot);
        body.SizeDelta = new(0, -headerHeight - top - foot);
    }

    protected override float Bleed => 160;

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        var (foot, radius) = isShort ? (0f, FootRadius) : (Above, 0f);
        var box = new SKRect(0, -Above - radius, Size.X, Size.Y + foot);
        Shades.Draw(canvas, box, radius, 0, 90, 0.45f);
        if (isShort)
            canvas.FillBox(box with { Bottom = box.Bottom + 14 }, radius, theme.Lip);
        canvas.FillBox(box, radius, theme.SheetTop, theme.SheetBottom);
    }

    sealed class Body : Element
    {
        public Body()
            : base("body")
        {
            AnchorMin = Vector2.Zero;
            AnchorMax = Vector2.One;
            Pivot = new(0.5f, 0);
        }
    }

    /// <summary>Covers the list's end, so that what is below it stands on calm paper.</summary>
    sealed class FootFade : Element
    {
        float soft;

        public FootFade()
            : base("foot fade")
        {
            AnchorMax = new(1, 0);
            AnchorMin = Pivot = Vector2.Zero;
        }

        /// <param name="height">From the foot on nothing of the list is seen.</param>
        /// <param name="soft">Above that it fades away.</param>
        public void Cover(float height, float soft)
        {
            this.soft = soft;
            SizeDelta = new(0, height + soft);
        }

        protected override float Bleed => Above;

        protected override void Draw(SKCanvas canvas)
        {
            var end = Size.Y + Above;
            canvas.FillBox(
                Shapes.Box(0, 0, Size.X, soft),
                0,
                PaperAt(0).WithAlpha(0),
                PaperAt(soft)
            );
            // They overlap a little: between two boxes that only touch, the rows would shine through as a hairline.
            canvas.FillBox(new SKRect(0, soft - 2, Size.X, end), 0, PaperAt(soft), PaperAt(end));
        }

        /// <summary>As the sheet is behind it.</summary>
        Color PaperAt(float y)
        {
            var sheet = ((Element)Parent!).Size.Y;
            var theme = Configs.Theme;
            return Color.Lerp(
                theme.SheetTop,
                theme.SheetBottom,
                (sheet - Size.Y + y + Above) / (sheet + 2 * Above)
            );
        }
    }

    /// <summary>A band with a rounded foot and a faint pattern of arrows.</summary>
    internal sealed class HeaderBand : Element, IGround
    {
        const float Radius = 64;

        public Color Ink => Color.White;
        public Color Ink2 => Color.Hex(0xE9E3FF);

        public HeaderBand()
            : base("header")
        {
            AnchorMin = Vector2.UnitY;
            AnchorMax = Vector2.One;
            Pivot = new(0.5f, 1);
        }

        protected override float Bleed => 160;

        protected override void Draw(SKCanvas canvas)
        {
            var box = new SKRect(0, -80, Size.X, Size.Y);
            new Shadow(10, 30, Configs.Theme.Violet.Lip.WithAlpha(0.22f)).Draw(canvas, box, Radius);
            canvas.FillBox(box, Radius, Color.Hex(0x8A6DFF), Color.Hex(0x5F3FE4));
            canvas.Save();
            canvas.ClipBox(box, Radius);
            using var arrow = SKPath.ParseSvgPathData(
                "M-34 -11 L2 -11 L2 -32 L38 0 L2 32 L2 11 L-34 11 Z"
            );
            for (var column = 0; column < 9; column++)
            for (var row = 0; row < 4; row++)
            {
                canvas.Save();
                canvas.Translate(40 + column * 135 + row % 2 * 66, 20 + row * 104);
                canvas.RotateDegrees((column * 7 + row * 5) % 4 * 90);
                canvas.DrawPath(arrow, Paints.Fill(Color.White.WithAlpha(0.07f)));
                canvas.Restore();
            }
            canvas.Restore();
        }
    }
}
