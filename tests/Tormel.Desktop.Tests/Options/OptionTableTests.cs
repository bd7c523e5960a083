using Tormel.Desktop.Options;
using Xunit;

namespace Tormel.Desktop.Tests.Options;

public class OptionTableTests
{
    [Fact]
    public void Options_are_read()
    {
        var options = OptionTable.Parse([
            "--headless",
            "--bot",
            "20",
            "--seconds",
            "1.5",
            "--size",
            "800x600",
            "--screen",
            "settings",
        ]);

        Assert.True(options.IsHeadless);
        Assert.Equal(20, options.BotLevels);
        Assert.Equal(1.5, options.Seconds);
        Assert.Equal((800, 600), options.Size);
        Assert.Equal("SettingsScreen", options.ScreenName);
    }

    [Fact]
    public void A_popup_without_a_name_of_its_own_is_found_by_that_of_its_class() =>
        Assert.Equal("LastChancePopup", OptionTable.Parse(["--screen", "last chance"]).ScreenName);

    [Theory]
    [InlineData("--fast")]
    [InlineData("level 3")]
    [InlineData("--bot")]
    [InlineData("--bot", "--headless")]
    [InlineData("--bot", "0")]
    [InlineData("--bot", "-3")]
    [InlineData("--seconds", "soon")]
    [InlineData("--seconds", "NaN")]
    [InlineData("--size", "1280")]
    [InlineData("--size", "10x10")]
    [InlineData("--theme", "green")]
    [InlineData("--level", "0")]
    [InlineData("--level", "2147483647")]
    [InlineData("--mode", "nowhere")]
    [InlineData("--data", "")]
    [InlineData("--screenshot", " ")]
    [InlineData("--screen", "Nowhere")]
    [InlineData("--data", "tormel.dll/saves")]
    [InlineData("--screenshot", "/")]
    [InlineData("--screenshot", "x.png", "--headless")]
    public void What_makes_no_sense_is_refused_in_one_line(params string[] arguments)
    {
        var error = Assert.Throws<FormatException>(() => OptionTable.Parse(arguments));

        Assert.Contains(arguments[0], error.Message);
        Assert.DoesNotContain('\n', error.Message);
    }
}
