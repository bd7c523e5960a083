using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Camera;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Levels.Camera;

public class CameraFollowTests
{
    [Fact]
    public void Without_a_level_it_covers_three_quarters_of_the_way_in_a_twentieth_of_a_second() =>
        Assert.Equal(7.5f, CameraFollow.Next(Vector3.Zero, new(10, 0, 0), null, 0.05f).X, 1e-4f);

    [Theory]
    [InlineData(0, 0, -8)]
    [InlineData(3, -9, 1)]
    // Half-way to the far side lies the middle itself.
    [InlineData(-10, 0, 0)]
    public void Around_a_level_it_keeps_the_distance_of_its_target(float x, float y, float z)
    {
        var center = new Vector3(1, 2, 3);
        var target = center + new Vector3(10, 0, 0);
        var next = CameraFollow.Next(center + new Vector3(x, y, z), target, center, 0.05f);
        Assert.Equal(10, Vector3.Distance(next, center), 1e-4f);
        Assert.True(
            Vector3.Distance(next, target) < Vector3.Distance(center + new Vector3(x, y, z), target)
        );
    }

    [Fact]
    public void In_a_level_the_camera_faces_the_middle_of_the_pile()
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = GameHost.Content }
        );
        Assert.True(new Player(game).WaitForLevel());
        var world = Contexts.sharedInstance.game;
        // As if the player had turned it.
        world.cameraEntity!.ReplacePosition3(world.levelBounds.Value.Center + Vector3.UnitX * 20);
        for (var i = 0; i < 30; i++)
        {
            Host.Current.Step();
            var rig = Host.Current.Scene.MainCamera!.Node.Parent!;
            var way = Vector3.Normalize(world.levelBounds.Value.Center - rig.Position);
            Assert.Equal(1, Vector3.Dot(way, rig.Forward), 1e-3f);
        }
    }
}
