using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Texts;

public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>A soft copy of the text below it.</summary>
public readonly record struct TextShadow(Color Color, float Drop);

/// <summary>
/// A text. It is centred by the height of its capitals and shrinks when its rectangle is too small for it. Before it gets
/// too small to be read it breaks into lines.
/// </summary>
public class Label(string text = "", Node? parent = null) : Element("label", parent)
{
    List<TextRun>? runs;

    public virtual string Text
    {
        get;
        set
        {
            runs = null;
            SetContent(ref field, value);
        }
    } = text;

    /// <summary>Size of the letters; smaller only where the text wouldn't fit.</summary>
    public float MaxSize
    {
        get;
        set => SetContent(ref field, value);
    } = 40;

    /// <summary>How wide it is in one line of the full size, whatever room it has.</summary>
    public float FullWidth =>
        MathF.Ceiling(new TextBlock(Runs, Weight, MaxSize, float.PositiveInfinity).Size.X);

    /// <summary>What is left of it here and now.</summary>
    public float FittingSize
    {
        get
        {
            _ = TextBlock.Fit(Runs, Weight, MaxSize, Size, Wraps, out var size);
            return size;
        }
    }

    public FontWeight Weight
    {
        get;
        set => SetContent(ref field, value);
    } = FontWeight.Bold;

    public Color Color
    {
        get;
        set => SetLook(ref field, value);
    } = Color.White;

    /// <summary>The colour that is drawn.</summary>
    protected virtual Color TextColor => Color;

    public TextAlign Align
    {
        get;
        set => SetLook(ref field, value);
    } = TextAlign.Center;

    /// <summary>Breaks into lines instead of running on.</summary>
    public bool Wraps
    {
        get;
        set => SetContent(ref field, value);
    }

    public TextShadow? Shadow
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>Call when <see cref="Fonts.Family"/> has changed.</summary>
    public void FontChanged()
    {
        ContentChanged();
        Redraw();
    }

    /// <summary>Shows what looks like a tag as it stands: for names and all else that players type.</summary>
    public bool IsPlain
    {
        get;
        set
        {
            runs = null;
            SetContent(ref field, value);
        }
    }

    List<TextRun> Runs =>
        runs ??= (IsPlain ? [new(Text)] : TextTags.Read(Text)).ConvertAll(static run =>
            run with
            {
                Text = RightToLeft.Arrange(run.Text),
            }
        );

    protected internal override bool GivesWay => true;

    protected override Vector2 Measure(float width)
    {
        if (Text.Length == 0)
            return new(0, MaxSize);
        var block = new TextBlock(Runs, Weight, MaxSize, Wraps ? width : float.PositiveInfinity);
        if (Wraps)
            block = block.Balance(Runs);
        else if (block.IsUnreadableIn(width))
            block = block.Break(Runs, width);
        return new(MathF.Ceiling(block.Size.X), block.Size.Y);
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (Text.Length == 0)
            return;
        var block = TextBlock.Fit(Runs, Weight, MaxSize, Size, Wraps, out var size).Balance(Runs);
        if (Shadow is { } shadow)
            Write(
                canvas,
                block,
                size,
                shadow.Drop,
                shadow.Color,
                Drawing.Shadow.Soft(shadow.Drop * 1.2f)
            );
        Write(canvas, block, size, 0, null, null);
    }

    void Write(
        SKCanvas canvas,
        TextBlock block,
        float size,
        float drop,
        Color? over,
        SKMaskFilter? blur
    )
    {
        var line = size * Fonts.LineHeight;
        var first = (Size.Y - (block.Lines - 1) * line + Fonts.CapHeight(Weight, size)) / 2 + drop;
        foreach (var piece in block.Pieces)
        {
            var room = Size.X - block.LineWidth(piece.Line);
            var left = Align switch
            {
                TextAlign.Left => 0,
                TextAlign.Right => room,
                _ => room / 2,
            };
            var letters = size * piece.Look.Scale;
            var paint = Paints.Fill(over ?? piece.Look.Color ?? TextColor);
            paint.MaskFilter = blur;
            Letters.Draw(
                canvas,
                piece.Text,
                left + piece.X,
                first + piece.Line * line - piece.Look.Rise * letters,
                Weight,
                letters,
                paint
            );
        }
    }
}
