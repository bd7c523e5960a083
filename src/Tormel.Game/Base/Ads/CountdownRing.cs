/*
 * Draws a countdown in which one call to Show sets both the ring and the number over it.
 */
using System.Globalization;

namespace Tormel.Game.Base.Ads;

/// <summary>A ring that empties, with the seconds left inside.</summary>
sealed class CountdownRing : Element
{
    readonly UiLabel number = Kit.Text("", UiLabelStyle.Celebration, TextAlign.Center);
    readonly ProgressRing ring = new(300, 1);

    public CountdownRing()
        : base("countdown")
    {
        this.Put(ring, number);
        number.Fill();
    }

    public void Show(float left, float of)
    {
        ring.Value = left / of;
        // Rounded up and held at 1: 2.1 seconds show 3, and 0 shows 1 while the ring is empty.
        number.Text = Math.Max(1, (int)MathF.Ceiling(left)).ToString(CultureInfo.InvariantCulture);
    }
}
