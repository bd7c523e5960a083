using Tormel.Game;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Main.Developer;
using Xunit;

namespace Tormel.Tests.Levels;

public class LevelSetsTests
{
    [Fact]
    public void Sets_name_their_levels()
    {
        Assert.Equal("Levels/TormelLevel_1", new PrefixedLevelSet("Main", 3).GetLevelName(0));
        Assert.Equal(
            "a0",
            new PrefixedLevelSet("Main", 3, "a", startFromOne: false).GetLevelName(0)
        );

        // Without a number it is as long as there are levels.
        using var host = GameHost.Start();
        Assert.Equal(
            20,
            new PrefixedLevelSet(
                "Memory",
                prefix: "MemoryChallenges/MemoryTormelChallenge_"
            ).LevelCount
        );

        // A carriage return is part of a name: lists end their lines with a line feed alone.
        var listed = new ListedLevelSet("Best", "one\n\ntwo\r\n");
        Assert.Equal((2, "two\r"), (listed.LevelCount, listed.GetLevelName(1)));
        Assert.Equal(0, new ListedLevelSet("None", null).LevelCount);
    }

    /// <summary>Else nobody would hear that a level is missing, and those after it would never be played.</summary>
    [Fact]
    public void A_gap_between_two_levels_ends_no_set()
    {
        using var content = new TempFolder();
        Directory.CreateDirectory(content.File("levels"));
        foreach (var level in new[] { "a1", "a2", "a10", "ab11" })
            File.WriteAllText(content.File($"levels/{level}.txt"), "");
        using var host = GameHost.Start(content: content.Path);

        Assert.Equal(10, new PrefixedLevelSet("a", prefix: "a").LevelCount);
        Assert.Equal(11, new PrefixedLevelSet("a", prefix: "a", startFromOne: false).LevelCount);
        Assert.Equal(0, new PrefixedLevelSet("b", prefix: "b").LevelCount);
    }

    [Fact]
    public void The_main_track_follows_the_set_that_a_developer_picks()
    {
        using var host = GameHost.Start();
        var cheats = new LevelSetsCheats();
        Assert.Equal(0, cheats.MainLevelSet);
        cheats.MainLevelSet = 7;
        Assert.Equal(7, cheats.MainLevelSet);
        // There is no such set, so the first one helps out.
        Assert.Equal(Configs.Tormel.LevelSets[0].LevelCount, LevelService.LevelCount);
    }
}
