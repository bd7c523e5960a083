/*
 * Sets up a game with a prepared save, brings it to the state that a preview or moment asks for,
 * and owns it until Dispose. Both constructors get their settings from Settings, which fills a
 * store in memory, so runs share no progress. Code that shows or photographs a stage uses Host,
 * which is always set; Game is null for a preview that has no Play.
 */
using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Themes;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.DailyRewards;
using Tormel.Game.Features.Skins.Saving;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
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

    public Stage(Preview preview, Guise guise, int width, int height)
    {
        var settings = Settings(guise, preview.Level);
        // A preview with Play needs the whole game and a player to act in it; any other gets a
        // bare host, whose sky must be set by hand.
        if (preview.Play is { } play)
        {
            Game = TormelGame.Start(settings);
            Host = Game.Host;
            Host.Screen.Resize(width, height);
            play(new Player(Game));
        }
        else
        {
            Host = new Host(settings);
            Host.Scene.Sky = guise.IsDark ? "dark" : "light";
            Host.Screen.Resize(width, height);
            preview.Open(Host);
        }
        if (!guise.HasLongTexts)
            return;
        // The host runs briefly first, so that the interface has its texts before they are
        // stretched.
        Host.Run(0.1);
        LongTexts.Stretch(Host.Interface);
    }

    public Stage(Moment moment, Guise guise, int width, int height)
    {
        Game = TormelGame.Start(Settings(guise, moment.Level));
        Host = Game.Host;
        Host.Screen.Resize(width, height);
        moment.Play(new Player(Game));
    }

    public void Dispose()
    {
        // The game goes before the host it runs on.
        Game?.Dispose();
        Host.Dispose();
    }

    static HostSettings Settings(Guise guise, int level)
    {
        var store = new MemoryStore();
        // To open level 5, the save says that 4 levels are won. All entries are written before the
        // store is handed over, so the game starts with them.
        SavedProgress.SetWon(store, level - 1);
        // No reward of the day comes between.
        store.SetInt(DailyRewardsSaves.Claimed.Key(0), 1);
        store.SetString(SkinSaves.Selected.Key(SkinType.Blocks), guise.Skin);
        if (guise.IsDark)
            store.SetString(ThemesSaves.Selected.Key, "DarkSkin");
        return new()
        {
            Store = store,
            ContentFolder = Content.Folder,
            Language = guise.Language,
        };
    }
}
