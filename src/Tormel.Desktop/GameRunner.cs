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
        _ = new SamplePile(game.Host.Scene, options.BotLevels > 0 ? options.BotLevels : 160);
        if (options.IsHeadless)
            game.Host.Run(options.Seconds ?? 60);
        else
            RunInWindow(game);
        return 0;
    }

    void RunInWindow(TormelGame game)
    {
        var host = game.Host;
        using var display = new Display(host.Content, options.Size.Width, options.Size.Height);
        var loop = new GameLoop(display, host, game);
        loop.Run(() => loop.Played >= options.Seconds);
        if (options.ScreenshotFile is not { } file)
            return;
        using var picture = display.Photograph(host);
        PictureFile.Write(picture, file);
    }
}
