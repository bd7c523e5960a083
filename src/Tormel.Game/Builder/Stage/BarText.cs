namespace Tormel.Game.Builder.Stage;

/// <summary>Numbers on a bar that begins with a badge: in the middle of what the badge leaves free.</summary>
sealed class BarText : UiLabel
{
    const float Badge = 44;
    const float End = 16;

    public BarText()
        : base("", new(30, FontWeight.Black, Tones.Ink))
    {
        Align = TextAlign.Center;
        Fill();
        SizeDelta = new(-Badge - End, 0);
        AnchoredPosition = new((Badge - End) / 2, 0);
    }
}
