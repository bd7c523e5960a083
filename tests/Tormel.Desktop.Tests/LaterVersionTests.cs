using System.Security.Cryptography;
using System.Text;
using Tormel.Desktop.Options;
using Xunit;

namespace Tormel.Desktop.Tests;

public sealed class LaterVersionTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tormel-test-");

    [Fact]
    public void What_a_later_version_has_saved_is_refused_and_kept()
    {
        var file = Path.Combine(folder.FullName, "save.json");
        const string values = "{\"Tormel.CompletedLevels\":7,\"$version\":1000000";
        var sum = SHA256.HashData(Encoding.UTF8.GetBytes(values))[..8];
        var saved = $"{values},\"$sum\":\"{Convert.ToHexStringLower(sum)}\"}}";
        File.WriteAllText(file, saved);
        var options = OptionTable.Parse([
            "--data",
            folder.FullName,
            "--headless",
            "--seconds",
            "1",
        ]);

        Assert.Equal(ExitCode.Refused, new GameRunner(options).Run());
        Assert.Equal(saved, File.ReadAllText(file));
    }

    public void Dispose() => folder.Delete(recursive: true);
}
