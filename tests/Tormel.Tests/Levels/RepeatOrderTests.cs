/*
 * Checks in which order levels return once the track has run out. Two tests ask RepeatOrder
 * directly for layouts, the last starts a game far beyond the end.
 */
using System.Text.Json.Nodes;
using Tormel.Game.Blocks.Levels.Flow;
using Xunit;

namespace Tormel.Tests.Levels;

public class RepeatOrderTests
{
    [Theory]
    [InlineData(1), InlineData(2)]
    public void Repeated_levels_come_once_each_in_groups_and_in_the_same_order_after_a_restart(
        int pass
    )
    {
        int[] Play()
        {
            var order = new RepeatOrder();
            return [.. Enumerable.Range(0, 7).Select(i => order.Layout(pass, i, 3, 7, 2))];
        }
        var layouts = Play();
        // Seven layouts from 3 on in two groups make three per group. Each group is shuffled
        // within itself, and the seventh layout, 9, stays last.
        Assert.Equal([3, 4, 5], layouts[..3].Order());
        Assert.Equal([6, 7, 8], layouts[3..6].Order());
        Assert.Equal(9, layouts[6]);
        // Play builds a new RepeatOrder, so the order can't rest on anything an earlier one
        // remembered.
        Assert.Equal(layouts, Play());
    }

    [Theory]
    [InlineData(0), InlineData(8)]
    public void Without_room_for_groups_they_come_in_their_own_order(int groups)
    {
        var order = new RepeatOrder();
        Assert.Equal(
            Enumerable.Range(3, 7),
            Enumerable.Range(0, 7).Select(i => order.Layout(1, i, 3, 7, groups))
        );
    }

    /// <summary>
    /// With 0.3 the lowest 90 of 300 levels drop out and 210 return. So 509 is the last of the
    /// first pass and 510 opens the second.
    /// </summary>
    [Theory]
    [InlineData("0.3", 300, 90)]
    [InlineData("0.3", 509, 90)]
    [InlineData("0.3", 510, 90)]
    [InlineData("1", 300, 0)] // Nothing is left to repeat, so everything is.
    public void After_the_last_level_there_is_always_another(string removed, int level, int lowest)
    {
        using var content = GameHost.CopyTuning();
        content.Tune("level", level => level["RemovedLowerLevels"] = JsonNode.Parse(removed));
        using var played = new PlayedGame(PlayedGame.At(level), content: content.Path);
        Assert.True(played.Player.WaitForLevel());
        Assert.InRange(LevelService.CurrentLevel, lowest, 299);
        Assert.Equal($"Level {level + 1}", PlayedGame.World.currentLevelUiView.Value.Text);
        Assert.Empty(played.Errors);
    }
}
