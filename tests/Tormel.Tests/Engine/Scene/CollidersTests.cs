/*
 * Checks rays and moving boxes against box colliders. The tests place nodes in a fresh host's
 * scene, query its colliders directly without stepping the host, and so also show that a change to
 * a node counts at the very next query. Expected distances follow from boxes with sides of 1,
 * centred on their nodes unless a centre is given.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Tests.Engine.Scene;

public class CollidersTests
{
    [Fact]
    public void A_ray_hits_the_nearest_box_where_it_now_stands()
    {
        using var host = Game.Start();
        var rig = host.Scene.Create("rig");
        var boxes = new List<BoxCollider>();
        for (var i = 0; i < 20; i++)
            boxes.Add(new Node($"{i}", rig) { LocalPosition = new(0, 0, i) }.Add<BoxCollider>());
        Assert.Equal("0", Seen());

        // Each change takes the nearest box out of the ray in another way, so the next one behind
        // it must be seen.
        boxes[0].Node.LocalPosition = new(5, 0, 0);
        Assert.Equal("1", Seen());
        boxes[1].Enabled = false;
        Assert.Equal("2", Seen());
        boxes[2].Node.Destroy();
        Assert.Equal("3", Seen());
        boxes[3].Node.LocalScale = Vector3.Zero;
        Assert.Equal("4", Seen());
        // The quarter turn swings the row sideways out of the ray and brings box 0, which stood 5
        // to the side, into it.
        rig.LocalRotation = Rotations.FromEuler(0, 90, 0);
        Assert.Equal("0", Seen());
        // Half a turn reverses the row, so the last box is now the nearest.
        rig.LocalRotation = Rotations.FromEuler(0, 180, 0);
        Assert.Equal("19", Seen());
        boxes[1].Enabled = true;
        boxes[1].Node.LocalPosition = new(0, 0, 40);
        Assert.Equal("1", Seen());
        rig.Active = false;
        Assert.Null(Seen());

        // Names the node of the nearest hit, or gives null. The direction has length 2, so rays
        // need not be of unit length.
        string? Seen() =>
            host.Scene.Colliders.Ray(new(new(0, 0, -50), new(0, 0, 2)), out var hit)
                ? hit.Node.Name
                : null;
    }

    [Theory]
    [InlineData(0, 0, 0, 9.5f)]
    [InlineData(0, 45, 0, 9.2929f)]
    [InlineData(0.6f, 0, 0, -1)]
    [InlineData(0.6f, 45, 0, 9.8929f)]
    // Along a seam, where the ray runs in the plane of two faces.
    [InlineData(0.5f, 0, 0, 9.5f)]
    [InlineData(0, 0, -9.8f, -1)]
    public void Turned_boxes_are_hit_on_their_real_faces(
        float x,
        float degrees,
        float z,
        float distance
    )
    {
        using var host = Game.Start();
        var node = host.Scene.Create("block");
        node.LocalPosition = new(0, 0, z);
        node.LocalRotation = Rotations.FromEuler(0, degrees, 0);
        node.Add<BoxCollider>();
        // A second box that shares the face at x = 0.5 with the first. The ray must not slip
        // through between them.
        if (x == 0.5f)
            node.Add(new BoxCollider { Center = Vector3.UnitX });
        var met = host.Scene.Colliders.Ray(new(new(x, 0, -10), Vector3.UnitZ), out var hit);
        // A negative distance stands for no hit, as with a ray that starts inside the box. At 45
        // degrees the edge is 0.7071 from the centre, so 10 - 0.7071 gives 9.2929.
        Assert.Equal(distance >= 0, met);
        if (met)
            Assert.Equal(distance, hit.Distance, 1e-3f);
    }

    [Fact]
    public void A_moving_box_meets_all_in_its_way_and_nothing_beside_it()
    {
        using var host = Game.Start();
        foreach (var x in new[] { 0, 1, 2, 3 })
            for (var y = 0; y < 2; y++)
            {
                var node = host.Scene.Create($"{x},{y}");
                node.LocalPosition = new(x, y, 0);
                node.Add<BoxCollider>();
            }
        var hits = new List<Hit>();
        // The front goes from 0.45 to 1.65, past the near face of box 2 at 1.5 but short of box 3
        // at 2.5. The top at 0.45 stays under the upper row, which begins at 0.5.
        host.Scene.Colliders.BoxAll(Vector3.Zero, new(0.45f), Vector3.UnitX, 1.2f, hits);
        Assert.Equal(["0,0", "1,0", "2,0"], hits.Select(hit => hit.Node.Name));
        // The gap to box 1 is 0.5 - 0.45. Box 0 comes before it, although the moving box already
        // overlaps it at the start.
        Assert.Equal(0.05f, hits[1].Distance, 1e-4f);
    }
}
