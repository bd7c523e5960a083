using System.Numerics;
using System.Text.RegularExpressions;

namespace Tormel.Engine.Interface.Texts;

/// <summary>Text set in lines at a certain size.</summary>
sealed partial class TextBlock
{
    public readonly record struct Piece(string Text, TextRun Look, int Line, float X);

    /// <summary>Letters of this size can just be read in a small window.</summary>
    const float Readable = 28;

    /// <summary>As a share of the line beside it.</summary>
    const float ShortestLine = 0.4f;

    readonly List<Piece> pieces = [];
    readonly List<float> lineWidths = [0];
    readonly FontWeight weight;
    readonly float size;
    readonly float room;
    float x;

    public IReadOnlyList<Piece> Pieces => pieces;
    public int Lines => lineWidths.Count;

    public TextBlock(IReadOnlyList<TextRun> runs, FontWeight weight, float size, float room)
    {
        this.weight = weight;
        this.size = size;
        this.room = room;
        foreach (var run in runs)
            Add(run);
    }

    public float LineWidth(int line) => lineWidths[line];

    public Vector2 Size => new(lineWidths.Max(), size * (1 + (Lines - 1) * Fonts.LineHeight));

    float SmallestSize => Math.Min(size, Readable);

    /// <summary>Whether its letters get too small when it has to shrink to a width.</summary>
    public bool IsUnreadableIn(float width) =>
        width > 0 && Size.X * SmallestSize > (width + 0.5f) * size;

    /// <summary>The same text in small letters and several lines; itself when there is nowhere to break it.</summary>
    public TextBlock Break(IReadOnlyList<TextRun> runs, float width)
    {
        var broken = new TextBlock(runs, weight, SmallestSize, width);
        return broken.Lines > Lines ? broken : this;
    }

    /// <summary>Sets text into an area: as large as wanted, or as small as it must be to fit.</summary>
    public static TextBlock Fit(
        IReadOnlyList<TextRun> runs,
        FontWeight weight,
        float size,
        Vector2 area,
        bool wraps,
        out float fittingSize
    )
    {
        var block = Set(size);
        fittingSize = size;
        if (Fits(block) || area.X <= 0 || area.Y <= 0)
            return block;
        if (!wraps && block.Lines == 1)
        {
            var shrunk = size * Math.Min(1, area.X / block.Size.X);
            if (block.IsUnreadableIn(area.X))
            {
                var broken = Fit(runs, weight, size, area, wraps: true, out fittingSize);
                if (fittingSize > shrunk)
                    return broken;
            }
            fittingSize = shrunk;
            return Set(shrunk);
        }
        var (small, large) = (0f, size);
        for (var i = 0; i < 7; i++)
        {
            var middle = (small + large) / 2;
            block = Set(middle);
            if (Fits(block))
                small = middle;
            else
                large = middle;
        }
        fittingSize = small;
        return Set(small);

        TextBlock Set(float s) => new(runs, weight, s, wraps ? area.X : float.PositiveInfinity);

        // Half a pixel is lost when sizes are added up.
        bool Fits(TextBlock b) =>
            b.Size.X <= area.X + 0.5f && (b.Lines == 1 || b.Size.Y <= area.Y + 0.5f);
    }

    /// <summary>
    /// The same text in as many lines, but of about one length, so that no word stands alone; two sentences get a line
    /// each.
    /// </summary>
    public TextBlock Balance(IReadOnlyList<TextRun> runs)
    {
        if (Lines == 1 || float.IsPositiveInfinity(room))
            return this;
        if (Lines == 2 && BreakBetweenSentences(runs) is { } sentences)
            return sentences;
        var (narrow, wide) = (0f, room);
        for (var i = 0; i < 6; i++)
        {
            var middle = (narrow + wide) / 2;
            var block = new TextBlock(runs, weight, size, middle);
            if (block.Lines == Lines && block.Size.X <= middle)
                wide = middle;
            else
                narrow = middle;
        }
        return new(runs, weight, size, wide);
    }

    /// <summary>Null when a line would be too long, or so short that it looked lost.</summary>
    TextBlock? BreakBetweenSentences(IReadOnlyList<TextRun> runs)
    {
        for (var i = 0; i < runs.Count; i++)
        {
            var text = runs[i].Text;
            foreach (var gap in GapBetweenSentences().EnumerateMatches(text))
            {
                var broken = runs.ToArray();
                broken[i] = runs[i] with
                {
                    Text = $"{text[..gap.Index]}\n{text[(gap.Index + 1)..]}",
                };
                var block = new TextBlock(broken, weight, size, room);
                if (block.Lines == 2 && block.lineWidths.Min() > ShortestLine * block.Size.X)
                    return block;
            }
        }
        return null;
    }

    void Add(TextRun run)
    {
        var text = run.Text;
        for (var from = 0; from < text.Length; )
        {
            var end = EndOfPiece(text, from);
            var isBreak = end > from && text[end - 1] == '\n';
            var piece = text[from..(isBreak ? end - 1 : end)];
            from = end;
            if (piece.Length > 0)
                Add(run, piece);
            if (isBreak)
                NewLine();
        }
    }

    /// <summary>
    /// A word with the spaces behind it where lines may break, else all up to the next line. A number stays with what it
    /// counts.
    /// </summary>
    int EndOfPiece(string text, int from)
    {
        var end = text.IndexOf('\n', from) + 1;
        if (end == 0)
            end = text.Length;
        if (float.IsPositiveInfinity(room))
            return end;
        var at = from;
        while (at < end)
        {
            var word = at;
            while (at < end && text[at] != ' ')
                at++;
            var isNumber =
                at > word && char.IsAsciiDigit(text[word]) && IsEndOfNumber(text[at - 1]);
            while (at < end && text[at] == ' ')
                at++;
            if (!isNumber)
                break;
        }
        return at;
    }

    static bool IsEndOfNumber(char c) => c == '%' || char.IsAsciiDigit(c);

    void Add(TextRun run, string piece)
    {
        var letters = size * run.Scale;
        var visible = Letters.Measure(piece.AsSpan().TrimEnd(' '), weight, letters);
        if (x > 0 && x + visible > room)
            NewLine();
        pieces.Add(new(piece, run, Lines - 1, x));
        if (visible > 0)
            lineWidths[^1] = x + visible;
        x += Letters.Measure(piece, weight, letters);
    }

    void NewLine()
    {
        lineWidths.Add(0);
        x = 0;
    }

    /// <summary>Behind at least three letters: what is shorter may be abbreviated.</summary>
    [GeneratedRegex(@"(?<=\p{L}{3}\s?[.!?…]) (?=[\p{Lu}¡¿])")]
    private static partial Regex GapBetweenSentences();
}
