/*
 * Checks how fields and labels treat text whose letters take several chars, that no font can draw
 * or that runs from right to left. The field tests send keys or clicks through the host and step
 * it before they read the text back. The label tests compare fitted sizes instead of pixels, and
 * the right-to-left cases call the arranging function directly, with no field or host input
 * involved.
 */
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Texts;
using Xunit;

namespace Tormel.Tests.Engine.Interface;

/// <summary>Names that players type.</summary>
public class TypedTextTests : InterfaceFixture
{
    /// <summary>
    /// Three emoji held together by two zero-width joiners: eight chars that are seen as one
    /// letter, so a single Backspace must remove the lot.
    /// </summary>
    const string Family = "\ud83d\udc68\u200d\ud83d\udc69\u200d\ud83d\udc67";

    [Theory]
    [InlineData("a\ud83d\ude00", Key.Backspace, "a")]
    [InlineData("a" + Family, Key.Backspace, "a")]
    [InlineData("e\u0301", Key.Backspace, "")]
    [InlineData("ab", Key.Left, "ab")]
    public void A_letter_is_taken_away_whole(string typed, Key key, string left)
    {
        var field = new TextField(Root) { MaxLength = 20 };
        Host.Interface.Focus.Set(field);
        Host.Keyboard.Type(typed);
        Host.Step();
        Host.Keyboard.Press(key);
        Host.Step();
        Assert.Equal(left, field.Text);
        Host.Keyboard.Type("x");
        Host.Step();
        Draw();
        // After Backspace the x lands at the end of what is left. In the Left case nothing is
        // lost, and the x shows that the caret moved between a and b.
        Assert.Equal(typed.Length - left.Length > 0 ? left + "x" : "axb", field.Text);
    }

    /// <summary>The field has room for seven letters or so, and shows the last ones.</summary>
    [Theory]
    [InlineData("aaa", 0, "xaaa")]
    [InlineData("aaa", 190, "aaax")]
    [InlineData("aaaaaaaaaaaaaaaaaaaab", 178, "aaaaaaaaaaaaaaaaaaaaxb")]
    public void A_click_puts_the_caret_where_the_text_is_seen(string text, float x, string typed)
    {
        var field = new TextField(Root)
        {
            Text = text,
            Padding = 0,
            SizeDelta = new(200, 80),
        };
        Host.Step();
        Click(new(field.ScreenRect.MinX + x, field.ScreenRect.Center.Y));
        Host.Keyboard.Type("x");
        Host.Step();
        Assert.Equal(typed, field.Text);
    }

    [Fact]
    public void What_is_too_long_ends_before_a_letter_and_not_in_it()
    {
        // The emoji is two chars, so the text has five and a plain cut at four would keep half of
        // it. Initialisers run in written order, so the limit is set before the text.
        var field = new TextField(Root) { MaxLength = 4, Text = "abc\ud83d\ude00" };
        Assert.Equal("abc", field.Text);
        Host.Interface.Focus.Set(field);
        // Three chars and two more make five, over the limit of four, so the emoji is refused
        // whole.
        Host.Keyboard.Type("\ud83d\ude00");
        Host.Step();
        Assert.Equal("abc", field.Text);
    }

    [Fact]
    public void Letters_of_other_fonts_have_room()
    {
        // Hebrew is in the fonts of nearly every system; where it isn't, its boxes are drawn.
        var foreign = new Label("Dana \u05d3\u05e0\u05d4 \ud83d\ude00", Root)
        {
            SizeDelta = new(400, 60),
        };
        Draw();
        Assert.True(foreign.FittingSize > 20);
        Assert.Empty(Errors);
    }

    /// <summary>Nobody has a font for a private letter. The colour of a hand means nothing without the hand.</summary>
    [Theory]
    [InlineData("Robin \U000F0000", "Robin •")]
    [InlineData("\U000F0000\U000F0001", "••")]
    [InlineData("Robin\U000F0000\U0001F3FD", "Robin•")]
    public void A_letter_that_no_font_has_is_a_dot(string typed, string drawn)
    {
        // Equal sizes in the same narrow box stand for equal drawn widths. A colour mark drawn
        // after the dot would need more room and so give another size.
        Assert.Equal(Fit(drawn), Fit(typed));
        Assert.Empty(Errors);

        float Fit(string text)
        {
            var label = new Label(text, Root) { SizeDelta = new(40, 60), IsPlain = true };
            Draw();
            return label.FittingSize;
        }
    }

    /// <summary>The last value is where the caret stands after the first letter.</summary>
    [Theory]
    [InlineData("Dana", "Dana", 1)]
    [InlineData("דנה", "הנד", 2)]
    [InlineData("דנה כהן", "ןהכ הנד", 6)]
    [InlineData("Dana דנה 12 (x)", "Dana 12 הנד (x)", 1)]
    [InlineData("דנה Dana 12", "Dana 12 הנד", 10)]
    [InlineData("(דנה)", "(הנד)", 4)]
    [InlineData("محمد", "\uFEAA\uFEE4\uFEA4\uFEE3", 3)]
    [InlineData("سلام", "\uFEE1\uFEFC\uFEB3", 2)]
    public void Names_can_run_to_the_left(string typed, string drawn, int caret) =>
        Assert.Equal((drawn, caret), RightToLeft.Arrange(typed, 1));
}
