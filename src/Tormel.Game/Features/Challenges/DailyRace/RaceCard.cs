/*
 * Draws a button with a cup, the player's place and a countdown, which switches between a closed
 * and an open size. Open flips the flag, builds the inner part if needed and moves from the
 * present size to the new one. Arrange then sets the state at rest; it also runs at construction
 * and when the screen is resized. The inner part, its bar and its corner are set together on
 * opening and cleared together once Arrange finds the card closed.
 */
using SkiaSharp;
using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>
/// The player's place and the time left. Pressed, or after a new rank, it opens and shows all racers on their way.
/// </summary>
sealed class RaceCard : UiButtonBase, IGround
{
    const float Radius = 44;
    const float FullWidth = 392;

    /// <summary>In narrow windows it must leave the pile its room.</summary>
    const float ShortWidth = 196;
    const float ClosedHeight = 92;
    const float OpenHeight = 178;
    const float OpenTime = 0.4f;
    const float FadeTime = 0.1f;

    readonly UiLabel place = Kit.Text("", new(44, FontWeight.Black, Tones.Ink));
    readonly CountdownLabel time = new(DailyRaceService.End, UiLabelStyle.Caption)
    {
        UrgentBelow = TimeSpan.FromHours(1),
    };

    readonly Row row;

    /// <summary>What only the open card has.</summary>
    Element? inside;
    Row? corner;
    DailyRaceBar? bar;
    Timeline? motion;
    bool isOpen;

    public Color Ink => Configs.Theme.Ink;
    public Color Ink2 => Configs.Theme.Ink2;

    public RaceCard()
        : base("race card")
    {
        var cup = DailyRaceStartDifficultiesPopupView.CupOf(DailyRaceService.Difficulty);
        row = Kit.Row(new Picture(cup).Sized(70, 70), place, Kit.Space(), time);
        row.Spacing = 10;
        // Pinned to the top edge and as wide as the card, so the row stays where it is while the
        // card grows from 92 to 178 below it.
        row.AnchorMin = Vector2.UnitY;
        row.AnchorMax = Vector2.One;
        row.Pivot = new(0.5f, 1);
        row.SizeDelta = new(0, ClosedHeight);
        this.Put(row);
        AddClickListener(_ => Open(!isOpen));
        UpdateRank();
        Arrange();
        Host.Current.Screen.Resized += Arrange;
    }

    public void UpdateRank()
    {
        // Ranks are stored from 0, so 0 is shown as place 1. The bar exists only along with the
        // inner part.
        place.LocalizeTextKey = PlaceText.Of(DailyRaceService.Player.dailyRaceRank.Value + 1);
        bar?.UpdateRank();
    }

    public void Open(bool open)
    {
        // Without this, Open(false) on a card that was never opened would fade an inner part that
        // is null, and a repeated Open(true) would build it anew.
        if (isOpen == open)
            return;
        isOpen = open;
        if (open)
            ShowInside();
        time.Active = false;
        // The start is the size at this moment, perhaps in the middle of a motion, and the flag is
        // already flipped, so OwnSize is the target. A press on the way turns the card round
        // without a jump.
        var (from, to) = (SizeDelta, OwnSize);
        motion?.Stop();
        motion = Timeline.In(Host.Current.Scope);
        motion.Unscaled = true;
        // On opening, the inner part fades in from 0.2 to 0.3 of the 0.4, when there is room for
        // it. On closing, it is gone after the first 0.1.
        motion
            .At(
                0,
                Tweens
                    .Float(0, 1, OpenTime, share => SizeDelta = Vector2.Lerp(from, to, share))
                    .By(open ? Ease.OutCirc : Ease.InQuart)
            )
            .At(open ? OpenTime / 2 : 0, Tweens.Alpha(inside!, open ? 1 : 0, FadeTime))
            .OnComplete(Arrange);
    }

    Vector2 OwnSize =>
        isOpen
            ? new(FullWidth, OpenHeight)
            : new(WindowForm.IsWide ? FullWidth : ShortWidth, ClosedHeight);

    /// <summary>As it stands when nothing moves.</summary>
    void Arrange()
    {
        // A resize can come in the middle of a motion, whose tween would go on writing sizes meant
        // for the old window.
        motion?.Stop();
        SizeDelta = OwnSize;
        time.Active = !isOpen && WindowForm.IsWide;
        if (isOpen)
            inside!.Alpha = 1;
        else
        {
            inside?.Destroy();
            (inside, bar, corner) = (null, null, null);
        }
        // A long place ends where the prize begins.
        row.Padding = new(12, 0, corner == null ? 22 : corner.Needs().X + 24, 0);
    }

    void ShowInside()
    {
        // A quick reopening comes before Arrange has cleared the old part, and two would lie on
        // top of each other.
        inside?.Destroy();
        bar = new DailyRaceBar(348);
        var details = Kit.IconButton(
            "info",
            static () => Contexts.sharedInstance.game.Open<DailyRaceDetailPopupView>(),
            40
        );
        corner = Kit.Row(
            Kit.Coins(DailyRaceService.GetRewards()[0], isGain: true, size: 32),
            details.Sized(68, 72)
        );
        corner.Spacing = 12;
        inside = new Element("race") { Alpha = 0 };
        inside.Fill();
        // The corner is centred 46 below the top, half the closed height, and so stands level with
        // the row.
        inside.Put(
            corner.At(Vector2.One, -14, -ClosedHeight / 2).PivotAt(1, 0.5f),
            bar.At(new(0.5f, 0), y: 48)
        );
        this.Put(inside);
    }

    protected override float Bleed => 60;

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Panel(canvas, box, Radius, 0.3f);
        canvas.FillBox(box with { Bottom = box.Bottom + 10 }, Radius, theme.Lip);
        canvas.FillBox(box, Radius, IsHovered ? theme.Surface2 : theme.Surface);
        if (ShowsFocus)
            canvas.DrawFocus(box, Radius);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        motion?.Stop();
        // The screen's event holds on to this card; a later resize would call Arrange on a
        // destroyed one.
        Host.Current.Screen.Resized -= Arrange;
    }
}
