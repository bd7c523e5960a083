namespace Tormel.Game.Base.Ui.Texts;

/// <summary>
/// What a person has typed, letter by letter. Nothing in it is a tag or a text key, and no change of language touches it.
/// </summary>
public sealed class NameLabel : Label
{
    public Tone Tone
    {
        get;
        set => SetLook(ref field, value);
    }

    protected override Color TextColor => Tone.For(this);

    public NameLabel(string name, UiLabelStyle style)
        : base(name)
    {
        IsPlain = true;
        MaxSize = style.MaxSize;
        Weight = style.Weight;
        Tone = style.Tone;
        Align = TextAlign.Left;
    }
}
