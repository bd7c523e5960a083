using System.Numerics;
using Tormel.Desktop.Window;
using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

/// <summary>The game in a real window, played with a real mouse. It can be closed and opened again.</summary>
sealed class PlayedWindow : IDisposable
{
    readonly IStore store;
    readonly Hand hand = new();
    Display display;
    GameLoop loop;

    public TormelGame Game { get; private set; }
    public Player Player { get; private set; }
    public List<Exception> Errors { get; } = [];

    static GameContext World => Contexts.sharedInstance.game;

    public PlayedWindow(IStore store)
    {
        this.store = store;
        (Game, Player, display, loop) = Open();
    }

    public void Restart()
    {
        Close();
        (Game, Player, display, loop) = Open();
    }

    (TormelGame, Player, Display, GameLoop) Open()
    {
        var game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
                OnError = Errors.Add,
            }
        );
        var window = new Display(game.Host.Content, 640, 400);
        return (game, new(game), window, new(window, game.Host, game));
    }

    void Close()
    {
        loop.Dispose();
        display.Dispose();
        Game.Dispose();
    }

    public void Dispose()
    {
        hand.Dispose();
        Close();
    }

    public void WaitForLevel() =>
        WaitFor(() => Game.IsReady && World.isAllFadeInComplete, "the level");

    /// <param name="point">On the game's screen.</param>
    public void Click(Vector2 point, double held = 0.05)
    {
        hand.Move(Game.Host.Screen.ToWindow(point));
        Play(0.1);
        hand.Press(Hand.Left);
        Play(held);
        hand.Release(Hand.Left);
        Play(0.1);
    }

    /// <summary>Over the sky beside the pile.</summary>
    public void Drag(uint button)
    {
        hand.Move(new(60, 200));
        Play(0.1);
        hand.Press(button);
        Play(0.1);
        for (var x = 60; x < 160; x += 20)
        {
            hand.Move(new(x, 200));
            Play(0.05);
        }
        hand.Release(button);
        Play(0.5);
    }

    public void TurnWheelOverPile()
    {
        hand.Move(new(320, 180));
        Play(0.1);
        hand.TurnWheel();
        Play(0.5);
    }

    public void Play(double seconds)
    {
        for (var end = loop.Played + seconds; loop.Played < end; )
            loop.Turn();
    }

    public void WaitFor(Func<bool> condition, string what)
    {
        for (var end = loop.Played + 15; !condition(); loop.Turn())
            Assert.True(loop.Played < end, $"waited in vain for {what}");
    }
}
