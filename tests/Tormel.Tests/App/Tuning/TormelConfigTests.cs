/*
 * Checks two ways in which the main tuning record is changed from outside: by remote values and by
 * the developer's choice of a level set. Both tests start a host first, as Configs and the shared
 * contexts are read through static members.
 */
using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Main.Developer;
using Xunit;

namespace Tormel.Tests.App.Tuning;

public class TormelConfigTests
{
    [Fact]
    public void Only_values_that_may_come_from_outside_and_can_be_read_change()
    {
        using var host = GameHost.Start();
        // These two are noted because neither may change: "abc" cannot be read as a number, and
        // "5" can be, but is meant for a value that is not open to remote changes.
        var before = (Configs.Tormel.MainMovesStartLevel, Configs.Tormel.ShortChallengesCount);
        RemoteConfig
            .GetInstance()
            .Add(
                "test",
                """
                {
                  "Tormel_MainMovesEnabled": "FALSE",
                  "Tormel_MainMovesStartLevel": "abc",
                  "Tormel_ShortChallengesCount": "5",
                  "Tormel_ActiveLevelSet": "1",
                  "LivesOnMainTrack_MaxLives": "7"
                }
                """
            );
        ConfigCatalog.Instance.UpdateRemoteConfigs();
        Assert.False(Configs.Tormel.MainMovesEnabled);
        Assert.Equal(1, Configs.Tormel.ActiveLevelSet);
        // The lives of the main track have theirs from another record.
        ConfigCatalog.Instance.LoadAll();
        // The remote 7 has to arrive at the first category, while the second keeps its 3.
        Assert.Equal([7, 3], Configs.Lives.AllLifeCategories.Select(kind => kind.MaxLives.Value));
        Assert.Equal(
            before,
            (Configs.Tormel.MainMovesStartLevel, Configs.Tormel.ShortChallengesCount)
        );
    }

    [Fact]
    public void An_unknown_row_of_levels_gives_way_to_the_first()
    {
        using var host = GameHost.Start();
        var lines = new List<string>();
        void Note(LogLevel level, string message) => lines.Add(message);
        Log.Written += Note;
        try
        {
            // No set has the index 99, so the level count comes from set 0. The record still says
            // 99 afterwards: the fallback happens where the index is used and does not correct the
            // setting.
            new LevelSetsCheats().MainLevelSet = 99;
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.Equal(
            Configs.Tormel.LevelSets[0].LevelCount,
            Contexts.sharedInstance.game.levelCount.Value
        );
        Assert.Equal(99, Configs.Tormel.ActiveLevelSet);
        Assert.Contains(
            "no level set with index 99 assigned, reverting to default set with index 0",
            lines
        );
    }
}
