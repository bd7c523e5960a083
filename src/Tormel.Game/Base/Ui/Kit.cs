namespace Tormel.Game.Base.Ui;

/// <summary>
/// What screens and popups are written in. Each word makes one part; parts stand in the order in which they are
/// named. Texts may be keys of the text table.
/// </summary>
public static class Kit
{
    public static UiLabel Text(string text, UiLabelStyle style, TextAlign align = TextAlign.Left) =>
        new(text, style) { Align = align };

    /// <summary>What a person has typed: no tags, no text keys.</summary>
    public static NameLabel Name(string name, UiLabelStyle? style = null) =>
        new(name, style ?? UiLabelStyle.CardTitle);

    /// <summary>In the middle, and in several lines where one is too short.</summary>
    static UiLabel Lines(string text, UiLabelStyle style) =>
        new(text, style) { Align = TextAlign.Center, Wraps = true };

    /// <summary>Big and violet: something was won. Always in one line.</summary>
    public static UiLabel Celebration(string text) =>
        Text(text, UiLabelStyle.Celebration, TextAlign.Center);

    public static UiLabel Title(string text) => Lines(text, UiLabelStyle.PopupTitle);

    public static UiLabel Subtitle(string text) => Lines(text, UiLabelStyle.Subtitle);

    public static UiLabel Copy(string text) => Lines(text, UiLabelStyle.Copy);

    public static UiLabel Caption(string text) => Text(text, UiLabelStyle.Caption);

    public static UiLabel CardTitle(string text) => Text(text, UiLabelStyle.CardTitle);

    public static UiLabel Number(string text) => Text(text, UiLabelStyle.Number);

    /// <summary>With thousands apart, as the player's language does it: 1,240 or 1.240.</summary>
    public static string Grouped(long number) =>
        // The font has no narrow blank.
        number.ToString("#,0", LocalizationService.Instance.Numbers).Replace('\u202F', '\u00A0');

    /// <summary>"50%", "50 %" in German and French.</summary>
    public static string Percent(float percent) =>
        Localization.Current.SkinProgressProgressLabel($"{MathF.Round(percent)}");

    public static UiIcon Icon(string name, float size, Tone? tone = null) => new(name, size, tone);

    /// <summary>A big violet icon over the title of a popup.</summary>
    public static UiIcon Emblem(string icon) => new(icon, 190, Tones.Accent);

    /// <summary>The one button that everybody should see.</summary>
    public static UiButton MainButton(string text, Action click) =>
        Button(text, click, UiButtonStyle.Sun).Sized(720, 172);

    /// <summary>The same where a short break comes first. It hands itself over, to be asked for.</summary>
    public static UiButton BreakButton(string text, Action<UiButton> click)
    {
        UiButton button = null!;
        button = Button(
            () => click(button),
            UiButtonStyle.Sun,
            Icon("video", 84),
            Text(text, new(72, FontWeight.Black, Tones.Ink))
        );
        return button.Sized(720, 172);
    }

    public static UiButton Button(string text, Action click, UiButtonStyle? style = null)
    {
        var label = Text(text, new(72, FontWeight.Black, Tones.Ink));
        return Listening(new(label) { SizesText = true }, click, style);
    }

    /// <summary>A button with anything on it.</summary>
    public static UiButton Button(
        Action click,
        UiButtonStyle? style = null,
        params ReadOnlySpan<Element> face
    ) => Listening(new(face), click, style);

    static UiButton Listening(UiButton button, Action click, UiButtonStyle? style)
    {
        button.Style = style ?? UiButtonStyle.Violet;
        button.AddClickListener(_ => click());
        return button;
    }

    /// <summary>A small square button with an icon.</summary>
    public static UiButton IconButton(string icon, Action click, float iconSize = 58)
    {
        var button = IconButton(icon, iconSize);
        button.AddClickListener(_ => click());
        return button;
    }

    /// <summary>The same for somebody else to listen to.</summary>
    public static UiButton IconButton(string icon, float iconSize = 58) =>
        new UiButton(Icon(icon, iconSize)) { Style = UiButtonStyle.Light }.Sized(96, 104);

    public static Row Row(params ReadOnlySpan<Element> parts)
    {
        var row = new Row { Spacing = 20 };
        row.Put(parts);
        return row;
    }

    public static Column Column(params ReadOnlySpan<Element> parts)
    {
        var column = new Column { Spacing = 20 };
        column.Put(parts);
        return column;
    }

    /// <summary>A title with its subtitle close below.</summary>
    public static Column Heading(params ReadOnlySpan<Element> lines)
    {
        var heading = Column(lines);
        // The largest letters have air enough of their own.
        heading.Spacing = lines[0] is UiLabel { MaxSize: > 100 } ? 16 : 20;
        return heading;
    }

    /// <summary>A name, "3 / 5", and a yellow bar below.</summary>
    public static ProgressRow Progress(string name, int done, int all) => new(name, done, all);

    /// <summary>Pushes apart what stands before and behind it.</summary>
    public static Element Space() => new("space") { Grow = 1 };

    /// <summary>Room of a fixed size.</summary>
    public static Element Gap(float size) => new("gap") { SizeDelta = new(size) };

    public static Well Well(params ReadOnlySpan<Element> parts) => new(parts);

    public static Panel Card(params ReadOnlySpan<Element> parts) => new(parts);

    /// <summary>The card of everything that stops the game and asks for an answer.</summary>
    public static Panel PopupCard(params ReadOnlySpan<Element> parts) =>
        new(parts)
        {
            Radius = 72,
            Lip = 16,
            Elevation = 1,
            Padding = new(48, 56, 48, 52),
            Spacing = 44,
            Width = 880,
        };

    /// <summary>A white row that switches something on and off.</summary>
    public static UiButton SwitchRow(string icon, string name, Func<bool> isOn, Action toggle) =>
        MenuRow(icon, name, toggle, UiSwitch.Showing(isOn));

    /// <summary>A white row that leads somewhere.</summary>
    public static UiButton MenuRow(string icon, string name, Action click) =>
        MenuRow(icon, name, click, Icon("forward", 44, Tones.Mute));

    static UiButton MenuRow(string icon, string name, Action click, Element end)
    {
        var label = CardTitle(name).Growing();
        var row = Button(click, UiButtonStyle.Light, Icon(icon, 72, Tones.Accent), label, end);
        row.Face.Padding = new(24, 0);
        row.Face.Spacing = 32;
        return row.High(160);
    }

    /// <summary>A sunken tile with a picture and an amount below: one thing that is won.</summary>
    public static Well Tile(string picture, string amount)
    {
        var content = Column(
            Icon(picture, 120),
            Text(amount, new(48, FontWeight.Black, Tones.Ink))
        );
        content.Spacing = 16;
        return new Well(content) { Padding = new(40, 32) };
    }

    /// <summary>
    /// A toy that moves: turn, lift and scale its node. More models join it with <see cref="SceneView.Put"/>.
    /// </summary>
    /// <param name="toy">A file in `content/models/toys/`.</param>
    /// <param name="height">Cells that are seen from the lower to the upper edge.</param>
    public static SceneView MovingToy(string toy, float size, out Node node, float height = 2f)
    {
        var view = new SceneView { SizeDelta = new(size) };
        view.LookAt(new(0, height * 0.3f, 0), height);
        node = view.Put($"toys/{toy}").Node;
        return view;
    }

    /// <summary>"Reward" and what it is, in one sunken row.</summary>
    public static Well Reward(Element what) =>
        Well(Caption(Localization.KeyChallengeScreenRewardLabel).Growing(), what);

    /// <summary>A coin and an amount: "+45" for what is won, "250" for a price.</summary>
    public static Row Coins(long amount, bool isGain = false, float size = 68)
    {
        var number = Text(
            (isGain ? "+" : "") + Grouped(amount),
            new(size, FontWeight.Black, Tones.Ink)
        );
        var row = new Amount { Spacing = size * 0.28f };
        row.Put(Icon("coin", size * 1.3f), number);
        return row;
    }

    /// <summary>Words beside it get smaller first.</summary>
    sealed class Amount : Row
    {
        protected override bool GivesWay => false;
    }
}
