using System.Numerics;
using Tormel.Engine;
using Tormel.Entities;
using Tormel.Game.Blocks.Taps;
using Xunit;

namespace Tormel.Tests.Blocks.Taps;

public sealed class InputTests : IDisposable
{
    readonly Host host = GameHost.Start();
    readonly Feature frame = new();

    public InputTests()
    {
        frame.Add(new InputFeature(Contexts.sharedInstance));
        frame.Add(new InputCleanupSystems(Contexts.sharedInstance));
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_world_hears_once_a_frame_what_the_pointer_does()
    {
        var point = new Vector2(100, 200);
        Assert.Equal("", Frame());
        host.Pointer.Press(point);
        Assert.Equal("down", Frame());
        Assert.Equal("held", Frame());
        Assert.Equal("held", Frame());
        host.Pointer.Release(point);
        Assert.Equal("up", Frame());
        Assert.Equal("", Frame());

        // A press shorter than a frame still has both ends.
        host.Pointer.Press(point);
        host.Pointer.Release(point);
        Assert.Equal("down", Frame());
        Assert.Equal("up", Frame());
    }

    string Frame()
    {
        host.Step();
        frame.Execute();
        var input = Contexts.sharedInstance.input;
        var heard =
            (input.hasInputDown ? "down" : "")
            + (input.hasInputPressed ? "held" : "")
            + (input.hasInputUp ? "up" : "");
        frame.Cleanup();
        Assert.False(input.hasInputDown || input.hasInputPressed || input.hasInputUp);
        return heard;
    }
}
