using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Storage;
using Tormel.Game.App;
using Tormel.Game.Levels.Counters;
using Tormel.Game.Skins.Collection;
using Tormel.Game.Skins.Saving;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>A fresh game for one preview or moment.</summary>
sealed class Stage : IDisposable
{
    public static Content Content { get; } =
        new(Path.Combine(System.AppContext.BaseDirectory, "content"));

    public Host Host { get; }

    /// <summary>The whole game, where the stage shows more than a part of it.</summary>
    public TormelGame? Game { get; }

    public Stage(Preview preview, bool isDark, int width, int height)
    {
        Host = new Host(Settings(isDark, level: 1));
        Host.Scene.Sky = isDark ? "dark" : "light";
        Host.Screen.Resize(width, height);
        preview.Open(Host);
    }

    public Stage(Moment moment, bool isDark, int width, int height, string skin = "")
    {
        Game = TormelGame.Start(Settings(isDark, moment.Level, skin));
        Host = Game.Host;
        Host.Screen.Resize(width, height);
        moment.Play(new Player(Game));
    }

    public void Dispose()
    {
        Game?.Dispose();
        Host.Dispose();
    }

    static HostSettings Settings(bool isDark, int level, string skin = "")
    {
        var store = new MemoryStore();
        store.SetInt(LevelSaves.CompletedLevels.Key, level - 1);
        store.SetInt(LevelSaves.HighestLevel.Key, level - 1);
        store.SetString(SkinSaves.Selected.Key(SkinType.Blocks), skin);
        if (isDark)
            store.SetString("Corvane.Theme.Id", "DarkSkin");
        return new() { Store = store, ContentFolder = Content.Folder };
    }
}
