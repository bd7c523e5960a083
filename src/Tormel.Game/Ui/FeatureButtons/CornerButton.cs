namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>The way into a feature from a corner beside the pile: an icon with its name below.</summary>
public sealed class CornerButton : UiButton
{
    readonly FeatureButton feature;
    readonly UiIcon icon;
    readonly Badge badge = new("!", 46);

    public CornerButton(FeatureButton feature)
        : this(feature, new UiIcon(feature.Icon, 70, Tones.Accent)) { }

    CornerButton(FeatureButton feature, UiIcon icon)
        : base(IconOverName(icon, feature.Name))
    {
        this.feature = feature;
        this.icon = icon;
        SizeDelta = new(152, 160);
        Inset = 10;
        badge.Add(new BadgeShake());
        this.Put(badge.At(Vector2.One, -10, -10));
        AddClickListener(_ => feature.Open());
        WhyNot = () => feature.WhyLocked;
        Add(new Refreshing(this));
        Refresh();
    }

    void Refresh()
    {
        IsInteractable = feature.IsUnlocked;
        badge.Active = IsInteractable && feature.HasNews();
        icon.Sprite = IsInteractable ? feature.Icon : "lock";
    }

    static Column IconOverName(UiIcon icon, string name)
    {
        var label = Kit.Text(name, UiLabelStyle.Small, TextAlign.Center).Wide(132);
        label.Wraps = true;
        var face = Kit.Column(icon, label);
        face.Spacing = 4;
        return face;
    }

    sealed class Refreshing(CornerButton button) : Behaviour
    {
        protected override void OnUpdate()
        {
            if (Host.Current.Clock.Frame % 10 == 0)
                button.Refresh();
        }
    }
}
