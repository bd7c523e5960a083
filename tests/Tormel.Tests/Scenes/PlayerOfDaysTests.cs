using Tormel.Scenes.Life;
using Xunit;

namespace Tormel.Tests.Scenes;

/// <summary>The first week from an empty save, ten minutes a day.</summary>
public sealed class PlayerOfDaysTests
{
    const int Days = 7;

    // What the tuning is balanced for; a quarter more or less is no harm.
    const int Level = 50;
    const int Coins = 2500;

    /// <summary>Play more with <c>dotnet Tormel.Tests.dll play-days SEED DAYS MINUTES SHARE</c>.</summary>
    [Fact, Trait("Category", "Slow")]
    public void Each_day_brings_something_new_and_coins_come_as_fast_as_they_should()
    {
        using var player = new PlayerOfDays(seed: 4, GameHost.Content, shareOfTrack: 0.8);
        for (var day = 1; ; day++)
        {
            var brought = player.Play(day, minutes: 10);
            Assert.Empty(player.Faults);
            Assert.NotEmpty(brought.New);
            if (day < Days)
                continue;
            Assert.InRange(brought.Level, Level * 0.75, Level * 1.25);
            Assert.InRange(brought.Earned, Coins * 0.75, Coins * 1.25);
            break;
        }
    }
}
