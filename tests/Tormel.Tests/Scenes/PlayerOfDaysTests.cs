using Tormel.Scenes.Life;
using Xunit;

namespace Tormel.Tests.Scenes;

/// <summary>The days that most players stop or stay in, from an empty save.</summary>
public sealed class PlayerOfDaysTests
{
    /// <summary>Play more with <c>dotnet Tormel.Tests.dll play-days SEED DAYS MINUTES SHARE</c>.</summary>
    [Fact, Trait("Category", "Slow")]
    public void The_first_days_bring_new_things_and_every_coin_is_accounted_for()
    {
        using var player = new PlayerOfDays(seed: 5, GameHost.Content, shareOfTrack: 0.7);
        for (var day = 1; day <= 5; day++)
        {
            var brought = player.Play(day, minutes: 12);
            Assert.Empty(player.Faults);
            Assert.NotEmpty(brought.New);
        }
    }
}
