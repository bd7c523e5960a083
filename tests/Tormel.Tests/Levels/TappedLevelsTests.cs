/*
 * Wins levels through LevelRun, which gets the shared content, a level number and a place to
 * report errors.
 */
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>The levels as a person wins them: looking at the screen, tapping and turning.</summary>
public sealed class TappedLevelsTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so errors of one test don't reach the other.
    /// </summary>
    readonly List<Exception> errors = [];

    [Fact, Trait("Category", "Slow")]
    public void Levels_are_won_by_taps_on_the_screen()
    {
        // Steps by one up to 20 and by seven from there, which ends exactly on 300.
        for (var level = 1; level <= 300; level += level < 20 ? 1 : 7)
        {
            using var run = Start(level);
            Assert.True(run.Win(), $"level {level} can't be won");
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void The_first_levels_are_won_from_where_they_are_first_seen()
    {
        for (var level = 1; level <= 3; level++)
        {
            using var run = Start(level);
            Assert.True(run.Win());
            Assert.Equal(0, run.Player.Turns);
        }
    }

    LevelRun Start(int level) => new(GameHost.Content, level, errors.Add);
}
