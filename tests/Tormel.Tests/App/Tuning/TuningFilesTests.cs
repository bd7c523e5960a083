using Tormel.Game;
using Tormel.Game.App.Tuning;
using Xunit;

namespace Tormel.Tests.App.Tuning;

public class TuningFilesTests
{
    [Fact]
    public void Every_record_reads_its_file_and_no_file_is_left_over()
    {
        using var host = GameHost.Start();
        foreach (var reference in ConfigCatalog.References)
            ConfigCatalog.Load(reference);
        var known = ConfigCatalog.References.Select(r => r.File).Append(RemoteConfig.ShippedFile);
        Assert.Empty(
            host.Content.List("tuning", "*.json")
                .Where(file => !file.StartsWith("tuning/variants/", StringComparison.Ordinal))
                .Except(known)
        );
    }

    /// <summary>What opens when, as a player counts levels: from 1.</summary>
    [Fact]
    public void Everything_opens_on_its_level()
    {
        using var host = GameHost.Start();
        ConfigCatalog.Instance.UpdateRemoteConfigs();
        var opens = new (string What, int Level, int Is)[]
        {
            ("hint and skip", 2, Configs.Level.MinLevelForBottomUi + 1),
            ("rank bar", 3, Configs.TormelLevelUp.LevelToUnlockLevelUp),
            ("turning the pile", 4, Configs.Tormel.CameraTutorialLevel + 1),
            ("zoom", 5, Configs.Tormel.CameraZoomTutorialLevel),
            ("goals", 9, (int)Configs.TormelGoals.MinLevelForGoals + 1),
            ("gift boxes", 15, Configs.TormelGiftBox.LevelStart),
            ("move limit", 21, Configs.Tormel.MainMovesStartLevel + 1),
            ("medium levels", 21, Configs.Tormel.LevelCategories[0] + 1),
        };
        Assert.Equal(opens.Select(o => (o.What, o.Level)), opens.Select(o => (o.What, o.Is)));
        Assert.Equal([0, 1], Configs.Tormel.TutorialLevels);
        Assert.Equal(
            string.Join(';', Configs.Tormel.LevelCategories),
            Configs.Tormel.RemoteLevelCategories
        );
    }
}
