/*
 * Draws one letter of a word as a key whose colours follow its state. LetterWord creates the tiles
 * and sets State; Colors turns it into a set of theme colours, from which both the drawing and the
 * ink are taken.
 */
using SkiaSharp;
using Tormel.Game.Base.Themes;

namespace Tormel.Game.Features.Modes.LetterBlocks;

public enum LetterTileState
{
    Waiting,
    Next,
    Done,
    Wrong,
}

/// <summary>A letter of a word over the pile: like a key, in the colour of how far it is.</summary>
public sealed class LetterTile : Element, IGround
{
    const float Lip = 12;

    public LetterTileState State
    {
        get;
        set => SetLook(ref field, value);
    }

    ButtonColors Colors =>
        State switch
        {
            LetterTileState.Next => Configs.Theme.Sun,
            LetterTileState.Done => Configs.Theme.Mint,
            LetterTileState.Wrong => Configs.Theme.Coral,
            _ => Configs.Theme.Light,
        };

    public Color Ink => Colors.Text;
    public Color Ink2 => Colors.Text;

    public LetterTile(char letter)
        : base("letter")
    {
        SizeDelta = new(122, 128);
        // Raised by half the lip, 6, to sit in the middle of the face: that is 116 high, not 128.
        this.Put(
            Kit.Text($"{letter}", new(84, FontWeight.Black, Tones.Ink), TextAlign.Center)
                .At(new(0.5f), y: Lip / 2)
        );
    }

    protected override float Bleed => 48;

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Chip(canvas, box, 40);
        // The lip colour fills the whole box first; the face on top ends 12 higher and leaves the
        // lip visible below.
        canvas.FillBox(box, 40, Colors.Lip);
        canvas.FillBox(box with { Bottom = box.Bottom - Lip }, 40, Colors.Top, Colors.Face);
    }
}
