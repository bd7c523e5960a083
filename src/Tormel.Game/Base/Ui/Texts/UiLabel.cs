namespace Tormel.Game.Base.Ui.Texts;

/// <summary>A text in the colours of the theme. A text key is shown in the player's language.</summary>
public class UiLabel : Label
{
    Func<string>? source;
    bool isFixed;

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

    /// <summary>It is what a popup is called.</summary>
    public bool IsTitle => Style == UiLabelStyle.PopupTitle;

    /// <summary>A text that is no key. It stays when the language changes.</summary>
    public override string Text
    {
        get => base.Text;
        set
        {
            isFixed = true;
            base.Text = value;
        }
    }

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
            isFixed = false;
            Localize();
        }
    } = "";

    /// <summary>Makes the text; asked again when the language changes.</summary>
    public Func<string> Source
    {
        set
        {
            source = value;
            isFixed = false;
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

    public void Localize()
    {
        if (!isFixed)
            base.Text = source?.Invoke() ?? Localization.Current.Say(LocalizeTextKey);
    }
}
