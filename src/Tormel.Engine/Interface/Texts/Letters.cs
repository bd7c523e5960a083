using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Tormel.Engine.Interface.Texts;

/// <summary>
/// Measures and draws a line of text. What the game's font lacks, such as an emoji or a Japanese name, comes from the fonts
/// of the system; what none of them has is a dot.
/// </summary>
static class Letters
{
    /// <summary>Up to here the game's font has every letter.</summary>
    const char LastOfOwn = '\u052F';

    const char Unknown = '•';

    static readonly Dictionary<int, SKFont?> others = [];

    delegate void Part(string text, SKFont font, float x);

    public static float Measure(ReadOnlySpan<char> text, FontWeight weight, float size)
    {
        var font = Fonts.Get(weight, size);
        return HasAll(font, text) ? font.MeasureText(text) : Split(text, font, null);
    }

    public static void Draw(
        SKCanvas canvas,
        string text,
        float x,
        float y,
        FontWeight weight,
        float size,
        SKPaint paint
    )
    {
        var font = Fonts.Get(weight, size);
        if (HasAll(font, text))
            canvas.DrawText(text, x, y, SKTextAlign.Left, font, paint);
        else
            Split(text, font, (part, own, at) =>
                canvas.DrawText(part, x + at, y, SKTextAlign.Left, own, paint)
            );
    }

    static bool HasAll(SKFont font, ReadOnlySpan<char> text) =>
        !text.ContainsAnyExceptInRange('\0', LastOfOwn) || font.ContainsGlyphs(text);

    /// <summary>Goes through the stretches of one font each and returns the width of all.</summary>
    static float Split(ReadOnlySpan<char> text, SKFont font, Part? part)
    {
        var x = 0f;
        while (text.Length > 0)
        {
            var found = FontFor(text, font);
            var end = 0;
            do end += StringInfo.GetNextTextElementLength(text[end..]);
            while (end < text.Length && FontFor(text[end..], font) == found);
            var used = found ?? font;
            var drawn = found == null ? Dots(text[..end]) : Known(text[..end], found);
            part?.Invoke(drawn, used, x);
            x += used.MeasureText(drawn);
            text = text[end..];
        }
        return x;
    }

    static string Dots(ReadOnlySpan<char> text)
    {
        var count = 0;
        for (; text.Length > 0; count++)
            text = text[StringInfo.GetNextTextElementLength(text)..];
        return new(Unknown, count);
    }

    /// <summary>Without what only changes the letter before it, such as the colour of a hand, and isn't in the font.</summary>
    static string Known(ReadOnlySpan<char> text, SKFont font)
    {
        if (font.ContainsGlyphs(text))
            return text.ToString();
        var known = new StringBuilder(text.Length);
        foreach (var letter in text.EnumerateRunes())
            if (font.ContainsGlyph(letter.Value))
                known.Append(letter);
        return $"{known}";
    }

    /// <summary>Null when no font has it.</summary>
    static SKFont? FontFor(ReadOnlySpan<char> text, SKFont font)
    {
        Rune.DecodeFromUtf16(text, out var letter, out _);
        if (font.ContainsGlyph(letter.Value))
            return font;
        if (!others.TryGetValue(letter.Value, out var other))
            others[letter.Value] = other = Find(letter.Value);
        other?.Size = font.Size;
        return other;
    }

    static SKFont? Find(int letter)
    {
        // One that was found for another letter mostly has its neighbours, too.
        foreach (var known in others.Values)
            if (known?.ContainsGlyph(letter) == true)
                return known;
        var system = SKFontManager.Default;
        if (system.MatchCharacter(letter) is { } match)
            return New(match);
        // Not every system can be asked for a letter.
        foreach (var family in system.FontFamilies)
            if (system.MatchFamily(family) is { } face)
            {
                var font = New(face);
                if (font.ContainsGlyph(letter))
                    return font;
                font.Dispose();
                face.Dispose();
            }
        return null;
    }

    static SKFont New(SKTypeface face) =>
        new(face) { Subpixel = true, Edging = SKFontEdging.Antialias };
}
