using Tormel.Desktop.Demo;
using Tormel.Desktop.Options;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;

namespace Tormel.Desktop;

/// <summary>Starts the game as the options ask for it, with or without a window.</summary>
public sealed class GameRunner(LaunchOptions options)
{
    public int Run()
    {
        using var store = new FileStore(options.DataFolder ?? DataFolder());
        using var host = new Host(
            new HostSettings
            {
                Store = store,
                ContentFolder = Path.Combine(AppContext.BaseDirectory, "content"),
                UtcNow = DateTime.UtcNow,
            }
        );
        if (options.Theme is { } theme)
            host.Scene.Sky = theme;
        DemoPile.Add(host);
        if (options.IsHeadless)
            host.Run(options.Seconds ?? 60);
        else
            RunInWindow(host);
        host.Quit();
        return 0;
    }

    void RunInWindow(Host host)
    {
        using var window = new GameWindow(host, options.Size.Width, options.Size.Height);
        window.Run(() => window.Played >= options.Seconds);
        if (options.ScreenshotFile is { } file)
            window.Save(file);
    }

    static string DataFolder() =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.ApplicationData,
                Environment.SpecialFolderOption.Create
            ),
            "Tormel"
        );
}
