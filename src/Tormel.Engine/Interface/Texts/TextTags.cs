/*
 * Splits a tagged string into runs that each carry a colour, scale and rise. Read goes from one
 * '<' to the next and lets Close, then Open, try what stands before the following '>'. Both change
 * the current look and a stack of the looks that held before each open tag, so closing brings the
 * former look back.
 */
using System.Globalization;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Texts;

/// <summary>
/// Reads the tags that texts may hold: color=#RRGGBB or #RRGGBBAA, size=60% and voffset=0.1em, each in angle brackets
/// and closed by its name. Anything else in angle brackets is text.
/// </summary>
static class TextTags
{
    public static List<TextRun> Read(string text)
    {
        var runs = new List<TextRun>();
        var open = new List<(string Name, TextRun Before)>();
        var look = new TextRun("");
        var from = 0;
        // After a refused tag the search goes on just behind its '<', and from stays put, so
        // "a<b<size=50%>c" gives "a<b" and then "c" at half size.
        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at + 1))
        {
            var end = text.IndexOf('>', at);
            if (end < 0)
                break;
            var tag = text.AsSpan(at + 1, end - at - 1);
            // Close and Open overwrite look, but the text in front of the tag still needs the old
            // one.
            var before = look;
            if (!Close(tag, open, ref look) && !Open(tag, open, ref look))
                continue;
            if (at > from)
                runs.Add(before with { Text = text[from..at] });
            from = end + 1;
            at = end;
        }
        // Even an empty text gives one run, so the list is never empty.
        if (from < text.Length || runs.Count == 0)
            runs.Add(look with { Text = text[from..] });
        return runs;
    }

    static bool Open(ReadOnlySpan<char> tag, List<(string, TextRun)> open, ref TextRun look)
    {
        var sign = tag.IndexOf('=');
        if (sign < 0)
            return false;
        var name = tag[..sign];
        var value = tag[(sign + 1)..];
        var before = look;
        // Different tags add up, but the same kind replaces: size=50% inside size=60% gives 0.5,
        // not 0.3.
        if (name is "color" && TryColor(value, out var color))
            look = look with { Color = color };
        else if (name is "size" && TryNumber(value, "%", out var percent))
            look = look with { Scale = percent / 100 };
        else if (name is "voffset" && TryNumber(value, "em", out var rise))
            look = look with { Rise = rise };
        else
            return false;
        open.Add((name.ToString(), before));
        return true;
    }

    static bool Close(
        ReadOnlySpan<char> tag,
        List<(string Name, TextRun Before)> open,
        ref TextRun look
    )
    {
        // Only the innermost open tag can be closed; any other closing tag stays as text.
        if (open.Count == 0 || tag is not ['/', .. var name] || !name.SequenceEqual(open[^1].Name))
            return false;
        look = open[^1].Before;
        open.RemoveAt(open.Count - 1);
        return true;
    }

    static bool TryNumber(ReadOnlySpan<char> value, string unit, out float number)
    {
        number = 0;
        return value.EndsWith(unit)
            && float.TryParse(
                value[..^unit.Length],
                NumberStyles.Float,
                CultureInfo.InvariantCulture,
                out number
            );
    }

    static bool TryColor(ReadOnlySpan<char> value, out Color color)
    {
        color = default;
        if (value is not ['#', .. var digits] || digits.Length is not (6 or 8))
            return false;
        // Color.Parse throws on anything but hex digits, so they are checked first.
        foreach (var digit in digits)
            if (!char.IsAsciiHexDigit(digit))
                return false;
        color = Color.Parse(digits.ToString());
        return true;
    }
}
