using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Scenes;

/// <summary>One level of the main track, as somebody meets it who comes back to a saved game.</summary>
public sealed class LevelRun : IDisposable
{
    readonly TormelGame game;

    /// <param name="content">The folder with the game's content.</param>
    /// <param name="level">Counted from 1, as the player reads it.</param>
    public LevelRun(string content, int level, Action<Exception> onError)
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, level - 1);
        game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = content,
                OnError = onError,
            }
        );
        Player = new Player(game);
    }

    public Player Player { get; }

    /// <summary>Plays until the game says that the level is won; false when it never does.</summary>
    public bool Win() =>
        Player.WaitForLevel()
        && Player.ClearLevel()
        && Player.WaitFor(() => IsWon || (Player.GoOn() && IsWon));

    /// <summary>A gift found on the way may still want an answer before that.</summary>
    static bool IsWon => Contexts.sharedInstance.game.isLevelComplete;

    public void Dispose() => game.Dispose();
}
