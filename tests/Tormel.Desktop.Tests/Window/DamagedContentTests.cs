using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

public sealed class DamagedContentTests : IDisposable
{
    const string Sky = "themes/skies/light.json";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tormel-test-");

    /// <summary>The game then shows its card of trouble, for which it needs the window.</summary>
    [WindowFact]
    public void A_window_opens_also_without_its_first_sky_and_says_which_file_it_is()
    {
        var content = Path.Combine(System.AppContext.BaseDirectory, "content");
        foreach (var file in Directory.GetFiles(content, "*", SearchOption.AllDirectories))
        {
            var copy = new FileInfo(
                Path.Combine(folder.FullName, Path.GetRelativePath(content, file))
            );
            copy.Directory!.Create();
            File.Copy(file, copy.FullName);
        }
        File.WriteAllText(Path.Combine(folder.FullName, Sky), "{ \"gradient\"; [] }");
        using var host = new Host(
            new() { Store = new MemoryStore(), ContentFolder = folder.FullName }
        );
        using var display = new Display(host.Content, 640, 400);

        display.Prepare();

        Assert.True(display.Show(host));
        Assert.Contains(Sky, display.Mistake?.Message);
    }

    public void Dispose() => folder.Delete(recursive: true);
}
