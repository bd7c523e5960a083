namespace Tormel.Game.Base.Ui.Texts;

/// <summary>An icon in a colour of the theme. Coloured pictures stay as they are.</summary>
public class UiIcon : Picture
{
    const float Paleness = 0.55f;

    public Tone Tone
    {
        get;
        set => SetLook(ref field, value);
    } = Tones.Ink;

    /// <summary>Pale on something that can't be used.</summary>
    protected override Color DrawnColor =>
        Tone.For(this) with
        {
            A = Color.A * (IsEnabledInHierarchy ? 1 : Paleness),
        };

    public UiIcon(string name, float size, Tone? tone = null)
        : base(name)
    {
        SizeDelta = new(size);
        Tone = tone ?? Tones.Ink;
    }
}
