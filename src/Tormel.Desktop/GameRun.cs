using System.Globalization;
using Tormel.Desktop.Options;
using Tormel.Desktop.Sound;
using Tormel.Desktop.Vibration;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Sound;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Texts;
using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Desktop;

/// <summary>One run of the game with what it holds open: the player's folder and the sound card.</summary>
sealed class GameRun : IDisposable
{
    readonly TrialFolder? trial;
    readonly PlayerFolder folder;
    readonly SoundCard? sound;

    public TormelGame Game { get; }

    /// <summary>Plays instead of somebody, if the options ask for it.</summary>
    public LevelMarathon? Marathon { get; }

    /// <exception cref="StoreException">The saved game is in use or can't be read.</exception>
    public GameRun(LaunchOptions options, string content)
    {
        // Whoever looks at a certain level or mode doesn't want it in the own saved game.
        trial = options is { DataFolder: null, Level: not null } ? new() : null;
        try
        {
            folder = new(trial?.Path ?? options.DataFolder ?? PlayerFolder.Default);
            if (options.Level is { } level)
            {
                SavedProgress.SetWon(folder.Store, level - 1);
                SavedProgress.SetRead(folder.Store);
            }
            sound = options.IsHeadless ? null : new();
            Game = TormelGame.Start(
                new HostSettings
                {
                    Store = folder.Store,
                    ContentFolder = content,
                    RemoteValues = folder.ReadText("remote-config.json"),
                    LogFile = folder.Log.Path,
                    OnError = Log.Exception,
                    Sound = sound?.Mixer ?? (ISoundOutput)new SilentSoundOutput(),
                    Vibration = new GamepadVibration(),
                    Desktop = new SystemDesktop(),
                    IsDeveloper = options.IsDeveloper,
                    UtcNow = DateTime.UtcNow,
                    Zone = TimeZoneInfo.Local,
                    Language = LanguageUtil.NameOf(CultureInfo.CurrentUICulture),
                    Country = LanguageUtil.CountryOf(CultureInfo.CurrentCulture),
                }
            );
            // Who asks for a level wants to see it, not what opens over it.
            if (options.Level != null)
                LevelOpeners.WaitForNextLevel();
            if (options.BotLevels > 0)
                Marathon = new(Game, options.BotLevels, Console.WriteLine);
        }
        catch
        {
            Close();
            throw;
        }
    }

    /// <summary>Ends the game, which saves it. False if that failed: closing may still find room.</summary>
    public bool End()
    {
        Game.Dispose();
        return folder.Store.Flush();
    }

    public void Dispose()
    {
        Game.Dispose();
        Close();
    }

    void Close()
    {
        folder?.Dispose();
        trial?.Dispose();
        // Last, since it can take its time: the player may already start the game again.
        sound?.Dispose();
    }
}
