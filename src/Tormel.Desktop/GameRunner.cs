using System.Diagnostics;
using Tormel.Desktop.Measuring;
using Tormel.Desktop.Options;
using Tormel.Desktop.Sound;
using Tormel.Desktop.Window;
using Tormel.Engine.Sound;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.App;

namespace Tormel.Desktop;

/// <summary>Starts the game as the options ask for it, with or without a window.</summary>
public sealed class GameRunner(LaunchOptions options)
{
    public int Run()
    {
        using var folder = new PlayerFolder(options.DataFolder ?? PlayerFolder.Default);
        using var sound = options.IsHeadless ? null : new SoundCard();
        using var game = TormelGame.Start(
            new HostSettings
            {
                Store = folder.Store,
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
                RemoteValues = folder.ReadText("remote-config.json"),
                UtcNow = DateTime.UtcNow,
                Sound = sound?.Mixer ?? (ISoundOutput)new SilentSoundOutput(),
            }
        );
        if (options.Theme is { } theme)
            game.Host.Scene.Sky = theme;
        if (!options.Measures)
            _ = new SamplePile(game.Host.Scene, options.BotLevels > 0 ? options.BotLevels : 160);
        if (options.IsHeadless)
            game.Host.Run(options.Seconds ?? 60);
        else
            RunInWindow(game);
        return 0;
    }

    void RunInWindow(TormelGame game)
    {
        using var window = new GameWindow(game.Host, game, options.Size.Width, options.Size.Height);
        if (options.Measures)
        {
            window.Draw();
            GameWindow.WaitForPicture();
            var start = DateTime.Now - Process.GetCurrentProcess().StartTime;
            new FrameCosts(game.Host, window).Print(start);
            return;
        }
        window.Run(() => window.Played >= options.Seconds);
        if (options.ScreenshotFile is { } file)
            window.Save(file);
    }
}
