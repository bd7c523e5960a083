/*
 * Checks the text files that ship with the game, one test case for each language file. The base
 * table is the measure: its keys and placeholders are read once into parameters, and every
 * language is compared with them. Most rules are handed to AssertNone as a predicate that picks
 * out the wrong texts, so one failure lists all of them for that language.
 */
using System.Text.RegularExpressions;
using Tormel.Engine.Interface.Texts;
using Tormel.Game.Base.Texts;
using Xunit;

namespace Tormel.Tests.Services.Texts;

/// <summary>Checks of `content/texts/`: each names the keys that a designer has to look at.</summary>
public sealed partial class TextContentTests
{
    /// <summary>
    /// Has to stand above parameters: static fields are set in the order they are written, and Load
    /// needs the folder.
    /// </summary>
    static readonly string folder = Path.Combine(GameHost.Content, "texts");

    /// <summary>By key the names of what its text is filled with.</summary>
    static readonly Dictionary<string, string[]> parameters = ParametersOf(Load("base"));

    /// <summary>Not a text: the address of a page that this game doesn't have.</summary>
    const string Link = Localization.KeyLinksInstagram;

    /// <summary>
    /// Read from the folder, so a new file is checked without a change here. The base is among
    /// them.
    /// </summary>
    public static TheoryData<string> Languages =>
        [
            .. Directory
                .GetFiles(folder, "*.txt")
                .Select(file => Path.GetFileNameWithoutExtension(file)),
        ];

    static TextTable Load(string language) =>
        new(File.ReadAllText(Path.Combine(folder, language + ".txt")));

    /// <summary>
    /// The base's keys stand for those that code reads. Both sides are sorted, so the order of
    /// lines in a file doesn't matter.
    /// </summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_key_that_code_reads_has_a_text_and_no_other(string language) =>
        Assert.Equal(
            parameters.Keys.Order(StringComparer.Ordinal),
            Load(language).Keys.Order(StringComparer.Ordinal)
        );

    /// <summary>Two who change the same line get both when their work is merged, and only the last one is seen.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void No_key_has_two_texts(string language) =>
        Assert.Empty(
            File.ReadLines(Path.Combine(folder, language + ".txt"))
                .Where(static line => line.Contains(" = ") && !line.StartsWith('#'))
                .GroupBy(static line => line[..line.IndexOf(" = ", StringComparison.Ordinal)])
                .Where(static texts => texts.Count() > 1)
                .Select(static texts => texts.Key)
        );

    /// <summary>
    /// Names are sorted because word order differs between languages, and one used twice counts
    /// once. A key that the base lacks throws here.
    /// </summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Texts_are_filled_with_what_code_hands_in(string language) =>
        AssertNone(language, (key, text) =>
            !NamesIn(text).Order().SequenceEqual(parameters[key].Order())
        );

    /// <summary>
    /// Line breaks are taken out before the font is asked, since they are no letters to draw. A key
    /// inside a text or two spaces in a row also count as wrong.
    /// </summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void No_text_is_blank_names_a_key_or_needs_a_letter_that_the_font_lacks(
        string language
    ) =>
        AssertNone(language, (key, text) =>
            key != Link
            && (
                string.IsNullOrWhiteSpace(text)
                || parameters.Keys.Any(text.Contains)
                || text.Contains("  ", StringComparison.Ordinal)
                || !Fonts.Get(FontWeight.Bold, 40).ContainsGlyphs(text.Replace("\n", ""))
            )
        );

    /// <summary>French writes a space before "!" and within "« »", which has to keep them on one line.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void No_line_breaks_beside_a_mark(string language) =>
        AssertNone(
            language,
            (_, text) => SpaceBesideMark().IsMatch(text),
            "The space beside the mark has to be a no-break space (U+00A0):\n"
        );

    /// <summary>
    /// Every alternative has to fit by itself, as only one is measured at a time.
    /// </summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_fits_its_place(string language) =>
        AssertNone(language, (key, text) => !Alternatives(key, text).All(TextPlace.Of(key).Fits));

    static Dictionary<string, string[]> ParametersOf(TextTable table) =>
        table.Keys.ToDictionary(static key => key, key => NamesIn(table[key]).ToArray());

    /// <summary>
    /// For "You get ${coins} coins!" this gives "coins", without the sign and braces.
    /// </summary>
    static IEnumerable<string> NamesIn(string text) =>
        Placeholder().Matches(text).Select(static found => found.Groups[1].Value).Distinct();

    /// <summary>
    /// These two titles hold several wordings with commas between them; "A,B" is measured as "A"
    /// and "B". Elsewhere a comma is part of the text.
    /// </summary>
    static string[] Alternatives(string key, string text) =>
        key is Localization.KeyLevelCompleteTitle or Localization.KeyLevelFailTitle
            ? text.Split(',')
            : [text];

    /// <summary>
    /// Collects every wrong key before failing, and puts the cure, if there is one, above the list.
    /// </summary>
    static void AssertNone(string language, Func<string, string, bool> isWrong, string cure = "")
    {
        var table = Load(language);
        var wrong = table.Keys.Where(key => isWrong(key, table[key])).ToArray();
        Assert.True(
            wrong.Length == 0,
            cure + string.Join('\n', wrong.Select(key => $"{key} = {table[key]}"))
        );
    }

    /// <summary>
    /// Needs at least one letter, digit or underscore, so "${}" is no placeholder.
    /// </summary>
    [GeneratedRegex(@"\$\{(\w+)\}")]
    private static partial Regex Placeholder();

    /// <summary>
    /// Looks for the ordinary space only: "50 %" is caught, while the same text with a no-break
    /// space passes.
    /// </summary>
    [GeneratedRegex(" [!?:;%»]|« ")]
    private static partial Regex SpaceBesideMark();
}
