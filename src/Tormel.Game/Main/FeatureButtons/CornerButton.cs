using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>The way into a feature from a corner over the pile: an icon with its name below. It shows once there is one.</summary>
sealed class CornerButton : UiButton
{
    /// <summary>None on the button behind which all others are.</summary>
    public Place? Place { get; init; }

    readonly Func<bool> isOpen;
    readonly SignMark mark;

    public CornerButton(string icon, string name, SignMark mark, Func<bool> isOpen, Action open)
        : base(IconOverName(icon, name))
    {
        this.mark = mark;
        this.isOpen = isOpen;
        SizeDelta = new(152, 160);
        Inset = 10;
        this.Put(mark.At(Vector2.One, -10, -10));
        AddClickListener(_ => open());
        Refresh();
    }

    public void Refresh()
    {
        Active = isOpen();
        if (Active)
            mark.Refresh();
    }

    static Column IconOverName(string icon, string name)
    {
        var face = Kit.Column(
            Kit.Icon(icon, 70, Tones.Accent),
            Kit.Text(name, UiLabelStyle.Small, TextAlign.Center).Wide(132)
        );
        face.Spacing = 4;
        return face;
    }
}
