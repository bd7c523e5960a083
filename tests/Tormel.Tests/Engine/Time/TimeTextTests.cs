using Tormel.Engine.Time;
using Xunit;

namespace Tormel.Tests.Engine.Time;

public class TimeTextTests
{
    [Theory]
    [InlineData(0, "0s", "00m 00s", "00:00")]
    [InlineData(-5, "0s", "00m 00s", "00:00")]
    [InlineData(45, "45s", "00m 45s", "00:45")]
    [InlineData(720, "12m 0s", "12m 00s", "12:00")]
    [InlineData(7629, "2h 7m", "02h 07m", "2:07:09")]
    [InlineData(86400, "1d 0h", "1d 00h", "24:00:00")]
    [InlineData(86399, "23h 59m", "23h 59m", "23:59:59")]
    public void Spans_read_as_players_expect(int seconds, string plain, string pair, string clock)
    {
        var span = TimeSpan.FromSeconds(seconds);
        Assert.Equal(plain, TimeText.Units(span));
        Assert.Equal(pair, TimeText.Units(span, most: 2, digits: 2, least: 2));
        Assert.Equal(clock, TimeText.Clock(span));
    }

    [Fact]
    public void A_countdown_shows_the_second_that_has_begun()
    {
        Assert.Equal("01:00", Left(59.2));
        Assert.Equal("01:00", Left(60.000001));
        Assert.Equal("00:00", Left(-1));
        Assert.Equal("2d 4h", Left(2 * 86400 + 4 * 3600));

        static string Left(double seconds) => TimeText.Countdown(TimeSpan.FromSeconds(seconds));
    }

    [Fact]
    public void Hidden_units_are_counted_in_the_next_smaller_one()
    {
        Assert.Equal("0d 1h 01m 05s", TimeFormat.All.Text(3665));
        Assert.Equal(" 61m 05s", TimeFormat.MinutesAndSeconds.Text(3665));
        var grey = TimeFormat.All with { ZeroMarks = ("<", ">") };
        Assert.Equal("<0d>< 0h> 02m 00s", grey.Text(120.9));
    }
}
