namespace Tormel.Game.Base.Ui.Texts;

/// <summary>Size, weight and colour of a text by its job.</summary>
public sealed record UiLabelStyle(float MaxSize, FontWeight Weight, Tone Tone)
{
    /// <summary>"Brilliant!"</summary>
    public static readonly UiLabelStyle Celebration = new(124, FontWeight.Black, Tones.Accent);

    /// <summary>What a popup is called.</summary>
    public static readonly UiLabelStyle PopupTitle = new(76, FontWeight.Black, Tones.Ink);

    /// <summary>What a full screen is called; it stands on violet.</summary>
    public static readonly UiLabelStyle ScreenTitle = new(72, FontWeight.Black, Tones.White);
    public static readonly UiLabelStyle HeroTitle = new(66, FontWeight.Black, Tones.White);
    public static readonly UiLabelStyle CardTitle = new(46, FontWeight.Black, Tones.Ink);
    public static readonly UiLabelStyle Subtitle = new(44, FontWeight.Bold, Tones.Ink2);

    /// <summary>Longer texts.</summary>
    public static readonly UiLabelStyle Copy = new(40, FontWeight.Bold, Tones.Ink2);
    public static readonly UiLabelStyle Caption = new(36, FontWeight.Bold, Tones.Ink2);

    /// <summary>The smallest: under icons.</summary>
    public static readonly UiLabelStyle Small = new(30, FontWeight.Bold, Tones.Ink2);
    public static readonly UiLabelStyle Number = new(68, FontWeight.Black, Tones.Ink);
    public static readonly UiLabelStyle SmallNumber = new(44, FontWeight.Black, Tones.Ink);

    /// <summary>"NEXT UP"</summary>
    public static readonly UiLabelStyle Eyebrow = new(32, FontWeight.Black, Tones.Sun);

    /// <summary>Over the sky.</summary>
    public static readonly UiLabelStyle Sky = new(76, FontWeight.Black, Tones.Sky);
}
