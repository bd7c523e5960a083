using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

public enum PrizeState
{
    /// <summary>Still to be reached.</summary>
    Locked,

    /// <summary>Ready to be taken.</summary>
    Open,
    Taken,
}

/// <summary>
/// One prize of several, as in a pass or a calendar: still locked, ready to take, or taken. Only a ready one can be pressed.
/// <code>new PrizeTile("gem", "+5", Take) { Caption = "Day 3", State = PrizeState.Open }</code>
/// </summary>
public class PrizeTile : UiButtonBase, IGround
{
    const float Radius = 40;

    readonly Column content = new() { Spacing = 14, Padding = new(12, 18) };
    readonly UiLabel caption = Kit.Text("", UiLabelStyle.Small, TextAlign.Center);
    readonly UiIcon picture;
    readonly UiLabel amount;
    readonly UiPulse pulse = new();
    readonly DoneMark taken = new(52);
    readonly LockMark locked = new();

    /// <summary>Above the picture; without one there is no room for it.</summary>
    public string Caption
    {
        set
        {
            caption.LocalizeTextKey = value;
            caption.Active = value.Length > 0;
        }
    }

    public string Picture
    {
        set => picture.Sprite = value;
    }

    public string Amount
    {
        set
        {
            amount.LocalizeTextKey = value;
            amount.Active = value.Length > 0;
        }
    }

    public PrizeState State
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public Color Ink => State == PrizeState.Open ? Color.White : Configs.Theme.Ink;
    public Color Ink2 => State == PrizeState.Open ? Color.White : Configs.Theme.Ink2;

    /// <param name="take">Called when the player presses it while it is ready.</param>
    public PrizeTile(string picture, string amount, Action? take = null, float size = 92)
        : base("prize")
    {
        this.picture = new UiIcon(picture, size);
        this.amount = Kit.Text(
            "",
            new(size * 0.41f, FontWeight.Black, Tones.Ink),
            TextAlign.Center
        );
        MinSize = new(size * 1.95f, 0);
        content.Put(caption.Shown(false), this.picture, this.amount);
        content.Fill();
        this.Put(content, taken.At(Vector2.One, -10, -10), locked.At(Vector2.One, -10, -10));
        pulse.Stop();
        Add(pulse);
        if (take != null)
            AddClickListener(_ => take());
        Amount = amount;
        Show();
    }

    /// <summary>Shows what came out of it. It stays bright: the player looks at it now.</summary>
    public void Reveal(string picture, string amount)
    {
        (Picture, Amount, State) = (picture, amount, PrizeState.Taken);
        this.picture.Alpha = this.amount.Alpha = 1;
    }

    /// <summary>Where what was won flies from.</summary>
    public Vector2 Middle => picture.ScreenRect.Center;

    void Show()
    {
        IsInteractable = State == PrizeState.Open;
        taken.Active = State == PrizeState.Taken;
        locked.Active = State == PrizeState.Locked;
        picture.Alpha = State == PrizeState.Taken ? 0.45f : 1;
        amount.Alpha = State == PrizeState.Taken ? 0.6f : 1;
        pulse.Toggle(State == PrizeState.Open);
        // They take their colour from the tile.
        caption.Redraw();
        amount.Redraw();
        Redraw();
    }

    bool IsOnCard => (Parent as Element)?.GetInParents<IGround>() != null;

    protected override float Bleed => 40;

    protected override Vector2 Measure(float width) => content.Needs(width);

    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var theme = Configs.Theme;
        if (State == PrizeState.Open)
        {
            Shades.Chip(canvas, box, Radius);
            canvas.FillBox(
                box,
                Radius,
                Color.Lerp(theme.Violet.Top, theme.Violet.Face, Sunk),
                theme.Violet.Face
            );
            Shine(canvas, box);
        }
        else if (IsOnCard)
            canvas.FillBox(box, Radius, theme.Well);
        else
        {
            // Out on the sheet it is a card itself; one that is empty lies flat.
            var isTaken = State == PrizeState.Taken;
            if (!isTaken)
                Shades.Draw(canvas, box, Radius, 6, 16, 0.12f);
            canvas.FillBox(box, Radius, theme.Surface.WithAlpha(isTaken ? 0.55f : 1));
        }
        if (ShowsFocus)
            canvas.DrawFocus(box, Radius);
    }

    /// <summary>A light behind the picture: gifts and chests are as violet as an open tile.</summary>
    void Shine(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.ClipBox(box, Radius);
        var middle = picture.LocalPosition;
        canvas.Glow(
            new(Size.X / 2 + middle.X, Size.Y / 2 - middle.Y),
            picture.Size.X * 0.95f,
            Color.White.WithAlpha(0.8f)
        );
        canvas.Restore();
    }

    sealed class LockMark : Element
    {
        public LockMark()
        {
            SizeDelta = new(46);
            this.Put(Kit.Icon("lock", 28, Tones.Ink2));
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), Size.X / 2, Configs.Theme.Lip);
    }
}
