namespace Tormel.Game.Ui.Texts;

/// <summary>An icon in a colour of the theme. Coloured pictures stay as they are.</summary>
public class UiIcon : Picture
{
    public Tone Tone
    {
        get;
        set => SetLook(ref field, value);
    } = Tones.Ink;

    protected override Color DrawnColor => Tone.For(this) with { A = Color.A };

    public UiIcon(string name, float size, Tone? tone = null)
        : base(name)
    {
        SizeDelta = new(size);
        Tone = tone ?? Tones.Ink;
    }
}
