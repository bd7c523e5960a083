/*
 * Draws a pill with an arrow and a number, which stays hidden until Show gets a count above zero;
 * ClimbingList keeps one beside the player's line and feeds it from Pass.
 */
using SkiaSharp;

namespace Tormel.Game.Features.League.Lists;

/// <summary>How many places the player has won so far, on the corner of the player's line.</summary>
sealed class ClimbGain : Row, IGround
{
    readonly UiLabel label = Kit.Text("", new(32, FontWeight.Black, Tones.White));

    public Color Ink => Color.White;
    public Color Ink2 => Color.White;

    public ClimbGain()
    {
        Height = 50;
        Padding = new(12, 0, 18, 0);
        Spacing = 2;
        this.Put(Kit.Icon("up", 32, Tones.White), label);
        Active = false;
    }

    public void Show(int places)
    {
        Active = places > 0;
        label.LocalizeTextKey = Kit.Grouped(places);
    }

    protected override float Bleed => 20;

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Badge(canvas, box, Size.Y / 2);
        canvas.FillBox(box, Size.Y / 2, Color.White);
        // The radius shrinks by the same 5 as the box, which keeps the white rim even: at a height
        // of 50 the radii are 25 and 20.
        canvas.FillBox(box.Inset(5), Size.Y / 2 - 5, Tones.Mint.Now());
    }
}
