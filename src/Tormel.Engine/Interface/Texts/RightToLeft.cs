using System.Globalization;
using System.Text;

namespace Tormel.Engine.Interface.Texts;

/// <summary>
/// Hebrew and Arabic names among texts that run to the right: puts the letters into the order in which they are drawn, and
/// joins Arabic ones. All other texts stay as they are.
/// </summary>
public static class RightToLeft
{
    const string Brackets = "()[]{}<>«»";

    /// <summary>The joined letters of the font, by what they stand for: alone, at the end, at the beginning, in the middle.</summary>
    static readonly Lazy<Dictionary<string, List<string>>> joined = new(FindJoined);

    /// <param name="Level">Odd for what runs to the left; a number in it runs to the right again.</param>
    /// <param name="End">Where it ends in the text.</param>
    readonly record struct Letter(string Text, int Level, int End);

    enum Kind
    {
        None,
        Right,
        Left,
        Number,
    }

    public static string Arrange(string text) => Arrange(text, 0).Text;

    /// <param name="caret">A place in the text; it comes back as the place in what is drawn.</param>
    public static (string Text, int Caret) Arrange(string text, int caret)
    {
        if (!text.Any(RunsLeft))
            return (text, caret);
        var letters = Read(text);
        var isLeft =
            letters.Find(static l => KindOf(l.Text) is Kind.Left or Kind.Right)
                is { Text: { } first }
            && KindOf(first) == Kind.Left;
        SetLevels(letters, isLeft ? 1 : 0);
        Turn(letters);
        var drawn = new StringBuilder();
        var place = isLeft == (caret == 0) ? -1 : 0;
        foreach (var letter in letters)
        {
            var isOdd = letter.Level % 2 == 1;
            if (letter.End == caret && isOdd)
                place = drawn.Length;
            drawn.Append(isOdd ? Mirror(letter.Text) : letter.Text);
            if (letter.End == caret && !isOdd)
                place = drawn.Length;
        }
        return ($"{drawn}", place < 0 ? drawn.Length : place);
    }

    static bool RunsLeft(char c) =>
        c
            is >= '\u0590'
                and <= '\u08FF'
                or >= '\uFB1D'
                and <= '\uFDFF'
                or >= '\uFE70'
                and <= '\uFEFC';

    static Kind KindOf(string letter) =>
        letter[0] switch
        {
            >= '\u0660' and <= '\u0669' => Kind.Number,
            var c when RunsLeft(c) => Kind.Left,
            var c when char.IsDigit(c) => Kind.Number,
            var c when char.IsLetter(c) || char.IsSurrogate(c) => Kind.Right,
            _ => Kind.None,
        };

    /// <summary>Splits the text into letters, with the marks that belong to them.</summary>
    static List<Letter> Read(string text)
    {
        var letters = new List<Letter>();
        for (var at = 0; at < text.Length; )
        {
            var length = StringInfo.GetNextTextElementLength(text, at);
            // Two letters that are always written as one.
            if (at + 2 <= text.Length && joined.Value.ContainsKey(text.Substring(at, 2)))
                length = 2;
            letters.Add(new(text.Substring(at, length), 0, at + length));
            at += length;
        }
        for (var (i, joinsBefore) = (0, false); i < letters.Count; i++)
        {
            var (letter, marks) = (letters[i].Text, "");
            if (!joined.Value.TryGetValue(letter, out var forms) && letter.Length > 1)
                (letter, marks) = (letter[..1], letter[1..]);
            if (forms == null && !joined.Value.TryGetValue(letter, out forms))
            {
                joinsBefore = false;
                continue;
            }
            var joinsNext =
                forms.Count == 4
                && i + 1 < letters.Count
                && (
                    joined.Value.TryGetValue(letters[i + 1].Text, out var next)
                    || joined.Value.TryGetValue(letters[i + 1].Text[..1], out next)
                )
                && next.Count > 1;
            var form = (joinsBefore && forms.Count > 1 ? 1 : 0) + (joinsNext ? 2 : 0);
            letters[i] = letters[i] with { Text = forms[form] + marks };
            joinsBefore = joinsNext;
        }
        return letters;
    }

    /// <summary>Spaces and marks run with what is on both sides of them, else with the whole text.</summary>
    static void SetLevels(List<Letter> letters, int whole)
    {
        var before = whole;
        for (var i = 0; i < letters.Count; i++)
        {
            var kind = KindOf(letters[i].Text);
            var level = kind switch
            {
                Kind.Left => 1,
                Kind.Right => 2 * whole,
                Kind.Number => before == 1 ? 2 : 2 * whole,
                _ => before == After(letters, i, before, whole) ? before : whole,
            };
            letters[i] = letters[i] with { Level = level };
            if (kind is Kind.Left or Kind.Right)
                before = kind == Kind.Left ? 1 : 0;
        }
        for (var i = 0; i < letters.Count; i++)
            if (letters[i].Level == 0 && whole == 1)
                letters[i] = letters[i] with { Level = 2 };
    }

    /// <summary>A number runs on with the letters before it.</summary>
    static int After(List<Letter> letters, int at, int before, int whole)
    {
        for (var i = at; i < letters.Count; i++)
            if (KindOf(letters[i].Text) is not Kind.None and var kind)
                return kind switch
                {
                    Kind.Left => 1,
                    Kind.Right => 0,
                    _ => before,
                };
        return whole;
    }

    /// <summary>Turns each stretch round that runs to the left, and within it again what runs to the right.</summary>
    static void Turn(List<Letter> letters)
    {
        for (var level = 2; level > 0; level--)
        for (var start = 0; start < letters.Count; start++)
        {
            var end = start;
            while (end < letters.Count && letters[end].Level >= level)
                end++;
            letters.Reverse(start, end - start);
            start = end;
        }
    }

    static string Mirror(string letter) =>
        Brackets.IndexOf(letter[0]) is >= 0 and var at ? $"{Brackets[at ^ 1]}" : letter;

    static Dictionary<string, List<string>> FindJoined()
    {
        var all = new Dictionary<string, List<string>>();
        foreach (
            var (first, last) in ((char, char)[])
                [('\uFB50', '\uFBB1'), ('\uFBFC', '\uFBFF'), ('\uFE80', '\uFEFC')]
        )
            for (var c = first; c <= last; c++)
            {
                var letter = $"{c}".Normalize(NormalizationForm.FormKC);
                if (!all.TryGetValue(letter, out var forms))
                    all[letter] = forms = [];
                forms.Add($"{c}");
            }
        return all;
    }
}
