using SkiaSharp;

namespace Tormel.Game.Progression.DailyRewards;

/// <summary>One day: still closed, ready to take, or taken.</summary>
sealed class DailyRewardTile : Column, IGround
{
    const float Radius = 40;

    readonly int day;
    readonly UiLabel name;
    readonly Picture picture;
    readonly UiLabel amount;
    bool isOpen;

    public Color Ink => isOpen ? Color.White : Configs.Theme.Ink;
    public Color Ink2 => isOpen ? Color.White : Configs.Theme.Ink2;

    public DailyRewardTile(int day)
    {
        this.day = day;
        var (coins, skin) = DailyRewardsService.Rewards[day];
        name = Kit.Text("", UiLabelStyle.Small, TextAlign.Center);
        picture = Kit.Icon(skin ? "gift" : "coins", 92);
        amount = Kit.Text(
            skin ? Localization.KeyDailyRewardSkin : AmountOf(coins),
            new(38, FontWeight.Black, Tones.Ink),
            TextAlign.Center
        );
        Width = 178;
        MinSize = new(178, 232);
        Padding = new(0, 16);
        Spacing = 14;
        this.Put(name, picture, amount.Wide(150));
        Show();
    }

    /// <summary>Hands over what is ready.</summary>
    public void Take()
    {
        if (DailyRewardsService.Take(day, picture.ScreenRect.Center) is not { } treasure)
            return;
        picture.Sprite = treasure.Picture;
        amount.LocalizeTextKey = treasure.Name;
        Show();
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var theme = Configs.Theme;
        if (isOpen)
        {
            Shades.Chip(canvas, box, Radius);
            canvas.FillBox(box, Radius, theme.Violet.Top, theme.Violet.Face);
        }
        else
            canvas.FillBox(box, Radius, theme.Well);
    }

    static string AmountOf(int coins) => Localization.Current.DailyRewardCoinBonusLabel($"{coins}");

    void Show()
    {
        isOpen = DailyRewardsService.CanTake(day);
        name.LocalizeTextKey = isOpen
            ? Localization.KeyDailyRewardClaimGift
            : Localization.Current.DailyRewardDayLabel($"{day + 1}");
        if (isOpen)
            Add(new UiPulse());
        else if (Get<UiPulse>() is { } pulse)
            Remove(pulse);
        var isTaken = DailyRewardsService.IsTaken(day);
        // Beside the mark there is less room.
        name.Width = isTaken ? 124 : 158;
        if (isTaken)
            this.Put(new DoneMark(52).At(Vector2.One, -10, -10));
        // The texts take their colour from it.
        amount.Redraw();
        name.Redraw();
        Redraw();
    }
}
