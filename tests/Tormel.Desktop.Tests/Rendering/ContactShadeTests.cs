using System.Numerics;
using Tormel.Desktop.Rendering;
using Tormel.Engine.Assets;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Desktop.Tests.Rendering;

public sealed class ContactShadeTests
{
    readonly ModelLibrary models = new(
        new Content(Path.Combine(System.AppContext.BaseDirectory, "content"))
    );
    readonly FrameInstances instances = new();
    readonly ContactShade shade = new();

    void Add(Vector3 place, bool isInPile = true)
    {
        Instance block = default;
        block.Place(Matrix4x4.CreateTranslation(place));
        block.SizeAndArrow = new(1, 1, 1, 1);
        instances.Group("block", Finish.Vinyl, isInPile: isInPile).Add(block, 0);
    }

    /// <summary>A player comes back to a level of which one block is left.</summary>
    [Fact]
    public void The_first_pile_may_be_a_single_block_in_the_middle()
    {
        Add(Vector3.Zero);
        shade.Update(instances, models, Matrix4x4.Identity);
        Assert.False(shade.IsEmpty);
    }

    [Fact]
    public void A_pile_may_be_longer_than_its_shade_reaches()
    {
        for (var x = 0; x < 100; x++)
            Add(new(x, 0, 0));
        shade.Update(instances, models, Matrix4x4.Identity);
        Assert.Equal(100, instances.Groups.Sum(static group => group.Count));
    }

    /// <summary>Light and mist are laid around the pile, and would jump with each cell that it crosses.</summary>
    [Fact]
    public void A_block_that_flies_by_is_no_part_of_the_pile()
    {
        Add(Vector3.Zero);
        Add(new(2, 0, 0));
        Add(new(9, 0, 0), isInPile: false);
        shade.Update(instances, models, Matrix4x4.Identity);
        Assert.Equal(new(1, 0, 0), shade.Center);
    }
}
