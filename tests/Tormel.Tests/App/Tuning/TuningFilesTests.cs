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
        Assert.Empty(host.Content.List("tuning", "*.json").Except(known));
    }
}
