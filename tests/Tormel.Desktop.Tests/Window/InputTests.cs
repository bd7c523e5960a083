using Raylib_cs;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

public sealed class InputTests : IDisposable
{
    /// <summary>Right of the P and of the Ü, where an English keyboard has a bracket.</summary>
    const byte PlusInGerman = 35;

    const byte EnglishPlus = 21;

    readonly Host host = new(
        new()
        {
            Store = new MemoryStore(),
            ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
        }
    );
    readonly Hand hand = new();

    public void Dispose()
    {
        hand.Dispose();
        host.Dispose();
    }

    [WindowFact(NeedsMouse = true)]
    public void Plus_is_the_key_that_types_it()
    {
        hand.Label(PlusInGerman, '+');
        try
        {
            using var display = new Display(host.Content, 640, 400);
            using var loop = new GameLoop(display, host, game: null);
            hand.Move(new(320, 200));
            foreach (var key in new[] { PlusInGerman, EnglishPlus })
            {
                hand.PressKey(key);
                loop.PlayUntil(() => host.Keyboard.Held(Key.Plus));
                hand.ReleaseKey(key);
                loop.PlayUntil(() => !host.Keyboard.Held(Key.Plus));
            }
        }
        finally
        {
            hand.Label(PlusInGerman, ']');
        }
    }

    [WindowFact(NeedsMouse = true)]
    public void A_button_can_be_let_go_while_the_window_is_minimised()
    {
        using var display = new Display(host.Content, 640, 400);
        using var loop = new GameLoop(display, host, game: null);
        hand.Move(new(320, 200));
        loop.Play();
        hand.Press(Hand.Left);
        loop.PlayUntil(() => host.Pointer.Held);

        hand.Minimise(true);
        loop.PlayUntil(() => display.Window.IsMinimised);
        var played = loop.Played;
        hand.Release(Hand.Left);
        loop.PlayUntil(() => !Raylib.IsMouseButtonDown(MouseButton.Left));
        Assert.Equal(played, loop.Played);
        hand.Minimise(false);
        loop.PlayUntil(() => loop.Played > played + 0.1);

        Assert.False(host.Pointer.Held);
    }
}
