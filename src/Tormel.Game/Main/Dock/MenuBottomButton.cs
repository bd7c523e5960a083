using SkiaSharp;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Main.FeatureButtons;

namespace Tormel.Game.Main.Dock;

/// <summary>One place of the dock. The selected one stands on a violet tile and can't be pressed.</summary>
public sealed class MenuBottomButton : UiButtonBase
{
    const float AnimationTime = 0.3f;
    const float Radius = 52;
    const float Lip = 12;

    static readonly Vector2 tile = new(208, 196);

    readonly UiIcon icon;
    readonly UiLabel label;
    readonly SignMark? mark;
    Timeline? motion;
    bool isUnlocked = true;
    float raised;

    public ButtonType Type { get; }

    /// <summary>Asked for each time: features put their own there when they start.</summary>
    FeatureButton Feature => DockButtons.Get(Type);

    public MenuBottomButton(ButtonType type, Action<MenuBottomButton> click)
        : base($"{type} button")
    {
        Type = type;
        icon = new UiIcon(Feature.Icon, 70);
        label = new UiLabel(Feature.Name, UiLabelStyle.Small) { Wraps = true };
        this.Put(icon, label);
        if (type != ButtonType.Home)
            this.Put(mark = SignMark.Of(Sign.Of(type)));
        Grow = 1;
        AddClickListener(_ => click(this));
        WhyNot = () => Feature.WhyLocked;
        Refresh();
        Raise(0);
    }

    public void Open() => Feature.Open();

    /// <summary>Asks again whether it is open and has something new.</summary>
    public void Refresh()
    {
        mark?.Refresh();
        if (isUnlocked == Feature.IsUnlocked)
            return;
        isUnlocked = !isUnlocked;
        icon.Sprite = isUnlocked ? Feature.Icon : "lock";
        IsInteractable = isUnlocked && raised == 0;
    }

    public void Select() => Move(1, Ease.OutBack);

    /// <summary>It can be pressed again once it lies low.</summary>
    public void Unselect() => Move(0, Ease.InBack).OnComplete(() => IsInteractable = isUnlocked);

    public void SelectAtOnce()
    {
        IsInteractable = false;
        Raise(1);
    }

    protected override float Bleed => 80;

    protected override void Resized() => Raise(raised);

    protected override void Draw(SKCanvas canvas)
    {
        if (raised > 0)
            DrawTile(canvas);
        else if (RespondsToInteraction && (IsHovered || Sunk > 0))
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y).Inset(12), 48, Configs.Theme.Well);
        if (!ShowsFocus)
            return;
        if (raised > 0)
            canvas.DrawFocus(Tile, Radius, 8);
        else
            canvas.DrawFocus(Shapes.Box(0, 0, Size.X, Size.Y), 48, -8);
    }

    SKRect Tile
    {
        get
        {
            var height = tile.Y * (0.55f + 0.45f * raised);
            return Shapes.Box((Size.X - tile.X) / 2, Size.Y - 16 - height, tile.X, height);
        }
    }

    void DrawTile(SKCanvas canvas)
    {
        var violet = Configs.Theme.Violet;
        var box = Tile;
        var strength = Math.Clamp(raised * 2, 0, 1);
        Shades.Draw(canvas, box, Radius, 10, 26, 0.28f * strength);
        canvas.FillBox(box, Radius, violet.Lip.WithAlpha(strength));
        canvas.FillBox(
            box with
            {
                Bottom = box.Bottom - Lip,
            },
            Radius,
            violet.Top.WithAlpha(strength),
            violet.Face.WithAlpha(strength)
        );
    }

    Timeline Move(float to, EaseFunction ease)
    {
        IsInteractable = false;
        motion?.Stop();
        motion = Timeline.In(Host.Current.Scope);
        motion.Unscaled = true;
        return motion.Then(Tweens.Float(() => raised, to, AnimationTime, Raise).By(ease));
    }

    void Raise(float height)
    {
        raised = height;
        var isUp = height > 0.5f;
        icon.SizeDelta = new(70 + 18 * height);
        icon.AnchoredPosition = new(0, 18 + 32 * height);
        icon.Tone = isUp ? Tones.White : Tones.Mute;
        mark?.At(new(0.5f), 46 + 12 * height, 58 + 34 * height);
        label.AnchoredPosition = new(0, -48 + 22 * height);
        label.SizeDelta = new(Size.X - 12 - 20 * height, 62);
        label.Style = isUp ? new(34, FontWeight.Black, Tones.White) : UiLabelStyle.Small;
        Redraw();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        motion?.Stop();
    }
}
