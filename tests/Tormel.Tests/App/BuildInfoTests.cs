using Tormel.Game.Base.App;
using Xunit;

namespace Tormel.Tests.App;

public class BuildInfoTests
{
    [Theory]
    [InlineData(null, "Unknown, Unknown, Unknown, Mon, 01 Jan 0001 00:00:00 GMT")]
    [InlineData(
        """{"CorvaneVersion":"1.2.0","GitBranch":"main","GitCommitSHA":"","BuildTimestampTicks":638452458000000000}""",
        "1.2.0, main, Unknown, Tue, 05 Mar 2024 14:30:00 GMT"
    )]
    public void Developers_see_what_the_game_was_built_from(string? file, string shown)
    {
        using var folder = new TempFolder();
        if (file != null)
            File.WriteAllText(folder.File("corvane-build-info.json"), file);
        using var host = GameHost.Start(content: folder.Path);
        var info = new BuildInfo();
        Assert.Equal(
            shown,
            $"{info.CorvaneVersion}, {info.GitBranch}, {info.GitCommitSHA}, {info.BuildTimestamp}"
        );
    }
}
