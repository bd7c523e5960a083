/*
 * Checks how text tables are read and how Localization looks up and fills a text. The sources are
 * written out in the tests, so no host or content folder is needed.
 */
using Tormel.Game.Base.Texts;
using Xunit;

namespace Tormel.Tests.Services.Texts;

public sealed class LocalizationTests
{
    [Fact]
    public void A_text_is_taken_from_the_language_then_the_base_then_the_key()
    {
        var localization = new Localization(
            """
            GiftBox.CurrencyReward = You get ${coins} coins!
            GiftBox.Title = A gift
            """,
            "GiftBox.Title = Ein Geschenk"
        );
        Assert.Equal("Ein Geschenk", localization.GiftBoxTitle);
        Assert.Equal("You get 25 coins!", localization.GiftBoxCurrencyReward("25"));
        Assert.Equal("GiftBox.TapToOpen", localization.GiftBoxTapToOpen);
        // The keys are those of the base; asking for a missing text adds none.
        Assert.Equal(["GiftBox.CurrencyReward", "GiftBox.Title"], localization.Keys);
    }

    /// <summary>
    /// A backslash at the end joins the next line, skipping comments and indentation; with no line
    /// to join, the entry is dropped and the earlier "kept" stands. The later of two equal keys
    /// wins. References are filled only once, so two texts that name each other come to an end, and
    /// unknown or unclosed ones stay as written.
    /// </summary>
    [Theory]
    [InlineData("k = a = b", "a = b")]
    [InlineData("   k   =   v   ", "v")]
    [InlineData("k = a \\\n# between\n   b", "a b")]
    [InlineData("k = one\\ntwo\\tthree", "one\ntwo\tthree")]
    [InlineData("k = first\r\nk = second\rother = x", "second")]
    [InlineData("k = kept\nk = lost \\", "kept")]
    [InlineData("k = <${other}>\nother = ${k}", "<${k}>")]
    [InlineData("k = ${} ${unknown} ${", "${} ${unknown} ${")]
    public void Lines_are_read_by_the_rules_of_the_format(string source, string expected) =>
        Assert.Equal(expected, new TextTable(source)["k"]);

    /// <summary>
    /// Spaces are trimmed but a tab is not, so a "#" after a tab starts no comment.
    /// </summary>
    [Theory]
    [InlineData("k = v\n   \n", "Invalid property: ")]
    [InlineData("\t# no comment", "Invalid property: \t# no comment")]
    public void A_line_without_an_equals_sign_is_refused(string source, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => new TextTable(source)).Message);

    [Fact]
    public void A_value_filled_in_early_can_hold_a_later_one()
    {
        var localization = new Localization("BattlePass.Progress = ${current}");
        // Values go in one after the other: "${current}" becomes "${max}", which the next value
        // turns into "9".
        Assert.Equal("9", localization.BattlePassProgress("${max}", "9"));
    }
}
