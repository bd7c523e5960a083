namespace Tormel.Game.Builder.Stage;

/// <summary>A white button with an icon over its name.</summary>
sealed class SideButton : UiButton
{
    readonly HudButton button;
    readonly UiLabel label;
    readonly Badge badge = new("!", 46);

    public SideButton(HudButton button)
        : this(button, Kit.Text(button.Name, UiLabelStyle.Small, TextAlign.Center).Wide(136)) { }

    SideButton(HudButton button, UiLabel label)
        : base(IconOver(button.Icon, label))
    {
        (this.button, this.label) = (button, label);
        SizeDelta = new(152, 152);
        Inset = 8;
        badge.Add(new BadgeShake());
        this.Put(badge.At(Vector2.One, -10, -10));
        AddClickListener(_ => button.Open());
        Refresh();
    }

    public void Refresh()
    {
        Active = button.IsVisible();
        badge.Active = Active && button.HasNews();
        if (Active && button.Status?.Invoke() is { } status)
            label.LocalizeTextKey = status;
    }

    static Column IconOver(string icon, UiLabel label)
    {
        var face = Kit.Column(Kit.Icon(icon, 66, Tones.Accent), label);
        face.Spacing = 8;
        return face;
    }
}
