using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

public sealed class KeyTests
{
    /// <summary>Right of the P and of the Ü, where an English keyboard has a bracket.</summary>
    const byte PlusInGerman = 35;

    const byte EnglishPlus = 21;

    [WindowFact(NeedsMouse = true)]
    public void Plus_is_the_key_that_types_it()
    {
        using var host = new Host(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
            }
        );
        using var hand = new Hand();
        hand.Label(PlusInGerman, '+');
        try
        {
            using var display = new Display(host.Content, 640, 400);
            using var input = new InputPump(host);
            hand.Move(new(320, 200));
            foreach (var key in new[] { PlusInGerman, EnglishPlus })
            {
                hand.PressKey(key);
                Look();
                Look();
                Assert.True(host.Keyboard.Held(Key.Plus));
                hand.ReleaseKey(key);
                Look();
                Assert.False(host.Keyboard.Held(Key.Plus));
            }

            void Look()
            {
                Thread.Sleep(50);
                input.Look();
                input.Pump();
                host.Step();
                host.Step();
            }
        }
        finally
        {
            hand.Label(PlusInGerman, ']');
        }
    }
}
