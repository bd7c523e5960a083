using SkiaSharp;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>What a day of the calendar is to the player now.</summary>
enum DayState
{
    Won,
    Today,

    /// <summary>Over, and not won: it can still be played, after a break.</summary>
    Missed,
    Tomorrow,
}

/// <summary>One day in the grid of a month. Pressed, it is shown above.</summary>
sealed class DailyChallengeEntry : UiButtonBase, IGround
{
    new const float Height = 100;
    const float Radius = 32;

    readonly DayState state;
    readonly Element mark;

    /// <summary>It is the one that is shown above.</summary>
    public bool IsChosen
    {
        get;
        set => SetLook(ref field, value);
    }

    public Color Ink => state is DayState.Won or DayState.Today ? Color.White : Configs.Theme.Ink2;
    public Color Ink2 => Ink;

    public DailyChallengeEntry(int day, DayState state, Action choose)
        : base("day")
    {
        this.state = state;
        mark = state switch
        {
            DayState.Won => Kit.Icon("check", 34, Tones.White),
            DayState.Today => Kit.Icon("star-plain", 34, Tones.Sun),
            DayState.Tomorrow => Kit.Icon("clock", 32, Tones.Mute),
            _ => Kit.Icon("video", 32, Tones.Mute),
        };
        var content = Kit.Column(Kit.Text($"{day}", new(40, FontWeight.Black, Tones.Ink)), mark);
        content.Spacing = 2;
        content.Fill();
        this.Put(content);
        AddClickListener(_ => choose());
    }

    /// <summary>The day has just been won.</summary>
    public void Stamp(Timeline motion, float at) =>
        motion
            .At(at, Tweens.PunchScale(this, new(0.35f, 0.35f, 0), 0.6f, 5))
            .At(at, static () => Sounds.Play(Sound.Tab));

    protected override float Bleed => 30;

    protected override Vector2 Measure(float width) => new(Height);

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var (top, face, lip) = state switch
        {
            DayState.Won => (theme.Mint.Top, theme.Mint.Face, theme.Mint.Lip),
            DayState.Today => (theme.Violet.Top, theme.Violet.Face, theme.Violet.Lip),
            DayState.Missed => (theme.Surface, theme.Surface2, theme.Lip),
            _ => (theme.Well, theme.Well, theme.Well),
        };
        if (IsHovered)
            top = face;
        if (state != DayState.Tomorrow)
            canvas.FillBox(box.Moved(0, 7), Radius, lip);
        canvas.FillBox(box.Moved(0, 5 * Sunk), Radius, top, face);
        if (IsChosen)
            canvas.Outline(box.Inset(-5), Radius + 5, theme.Sun.Face, 7);
        if (ShowsFocus)
            canvas.DrawFocus(box, Radius);
    }
}
