namespace Tormel.Game.Ui.Texts;

/// <summary>A text in the colours of the theme. A text key is shown in the player's language.</summary>
public class UiLabel : Label
{
    Func<string>? source;

    public UiLabelStyle Style
    {
        get;
        set
        {
            field = value;
            MaxSize = value.MaxSize;
            Weight = value.Weight;
            Tone = value.Tone;
        }
    } = UiLabelStyle.Copy;

    public Tone Tone
    {
        get;
        set => SetLook(ref field, value);
    } = UiLabelStyle.Copy.Tone;

    /// <summary>A key of the text table; what is no key shows as it stands.</summary>
    public string LocalizeTextKey
    {
        get;
        set
        {
            field = value;
            source = null;
            Localize();
        }
    } = "";

    /// <summary>Makes the text; asked again when the language changes.</summary>
    public Func<string> Source
    {
        set
        {
            source = value;
            Localize();
        }
    }

    protected override Color TextColor => Tone.For(this);

    public UiLabel(string textOrKey, UiLabelStyle style, Node? parent = null)
        : base(parent: parent)
    {
        Style = style;
        LocalizeTextKey = textOrKey;
    }

    public void Localize() => Text = source?.Invoke() ?? Localization.Current.Say(LocalizeTextKey);
}
