using System.Numerics;
using Tormel.Desktop.Rendering;
using Tormel.Engine.Assets;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Desktop.Tests.Rendering;

public sealed class ContactShadeTests
{
    /// <summary>A player comes back to a level of which one block is left.</summary>
    [Fact]
    public void The_first_pile_may_be_a_single_block_in_the_middle()
    {
        var content = Path.Combine(System.AppContext.BaseDirectory, "content");
        var models = new ModelLibrary(new Content(content));
        var instances = new FrameInstances();
        Instance block = default;
        block.Place(Matrix4x4.Identity);
        block.SizeAndArrow = new(1, 1, 1, 1);
        instances.Group("block", Finish.Vinyl).Add(block, 0);
        var shade = new ContactShade();
        shade.Update(instances, models, Matrix4x4.Identity);
        Assert.False(shade.IsEmpty);
    }
}
