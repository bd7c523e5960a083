using System.Globalization;
using Tormel.Engine.Time;
using Xunit;

namespace Tormel.Tests.Engine.Time;

public sealed class ClockTests
{
    static readonly TimeZoneInfo berlin = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");

    [Theory]
    [InlineData("2030-01-05T23:30", "2030-01-06T00:30")]
    [InlineData("2030-07-05T22:30", "2030-07-06T00:30")]
    public void Days_begin_at_the_players_midnight(string utc, string local)
    {
        var clock = new Clock(At(utc), berlin);
        Assert.Equal(At(local), clock.Now);
        Assert.Equal(clock.Now, clock.GetLocalNow().DateTime);
        Assert.Equal(clock.UtcNow, clock.ToUtc(clock.Now));
    }

    static DateTime At(string date) => DateTime.Parse(date, CultureInfo.InvariantCulture);

    [Fact]
    public void An_hour_that_summer_time_leaves_out_is_the_one_after_it()
    {
        var clock = new Clock(default, berlin);
        Assert.Equal(new(2030, 3, 31, 1, 30, 0), clock.ToUtc(new(2030, 3, 31, 2, 30, 0)));
        clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/New_York");
        Assert.Equal(default, clock.Now);
    }

    /// <summary>In some of them clocks are changed at midnight.</summary>
    [Theory]
    [InlineData("Europe/Berlin")]
    [InlineData("America/New_York")]
    [InlineData("America/Havana")]
    [InlineData("America/Santiago")]
    [InlineData("Africa/Cairo")]
    [InlineData("Asia/Beirut")]
    [InlineData("Atlantic/Azores")]
    public void Each_day_ends_when_its_time_is_up(string zone)
    {
        var clock = new Clock(At("2026-01-01T12:00"), TimeZoneInfo.FindSystemTimeZoneById(zone));
        for (var day = clock.Today; day.Year < 2028; day = clock.Today)
        {
            var next = clock.NextDay;
            clock.SetUtcNow(next.AddSeconds(-1));
            Assert.Equal((day, 1), (clock.Today, clock.LeftOfToday.TotalSeconds));
            clock.SetUtcNow(next);
            Assert.Equal(day.AddDays(1), clock.Today);
        }
    }

    [Fact]
    public void What_waits_in_the_manner_of_dotnet_waits_for_the_steps()
    {
        using var host = Game.Start([]);
        var waiting = Task.Delay(TimeSpan.FromHours(1), host.Clock);
        host.Step(3599);
        Assert.False(waiting.IsCompleted);
        host.Step(2);
        Assert.True(waiting.IsCompleted);
    }
}
