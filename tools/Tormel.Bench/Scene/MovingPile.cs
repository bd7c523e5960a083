/*
 * Sets the engine's tweens and ray queries against plain loops over arrays. Run fills one host
 * with 1,000 blocks, each with a box collider and a looping tween, and aims 1,000 rays at them. It
 * then times steps alone, steps followed by rays, and rays without steps, in that order. The
 * floors, MoveArray and TryAllBoxes, work on the places array and don't touch the scene.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;
using Tormel.Engine.Storage;

namespace Tormel.Bench.Scene;

/// <summary>A pile of 1,000 blocks that all move at once, and a player who feels about in it.</summary>
sealed class MovingPile : ISection
{
    const int Side = 10;
    const int Count = Side * Side * Side;

    /// <summary>
    /// Filled by AddBlock with the same places as the scene's blocks; the scene doesn't read it.
    /// </summary>
    readonly Vector3[] places = new Vector3[Count];
    readonly Ray[] rays = new Ray[Count];
    float share;
    int hits;

    public string Name => "Moving pile";

    public string Floor =>
        "moving the places in an array; for the rays, trying every box with every ray";

    public string Rest =>
        "eased tweens that can loop, and placements in a tree; a box that has moved is measured anew when the next ray comes";

    public void Run(Report report)
    {
        using var host = new Host(new() { Store = new MemoryStore(), ContentFolder = "." });
        // Counts x fastest, then y, then z: block 237 stands at (7, 3, 2).
        for (var i = 0; i < Count; i++)
            AddBlock(host, new(i % Side, i / Side % Side, i / Side / Side));
        // Rows of 32 rays across the front of the pile. Ray 33 gets the spot (1/32, 1/32), and the
        // last row, from ray 992 on, has only 8.
        for (var i = 0; i < Count; i++)
            rays[i] = RayThrough(new(i % 32 / 32f, i / 32 / 32f));

        report.Time("a step that moves 1,000 blocks by tweens", () => host.Step(), MoveArray);
        report.Allocated("what such a step allocates", () => host.Step());
        // The step moves the blocks, so the rays after it meet changed colliders. The step is the
        // floor here, and the ratio shows what the rays add to it.
        report.Time(
            "1,000 rays into the pile, its colliders measured anew",
            () =>
            {
                host.Step();
                Feel(host.Scene.Colliders);
            },
            () => host.Step()
        );
        // No step runs in between any more. The first round may still measure colliders that moved
        // before, but only the best time counts.
        report.Time(
            "1,000 rays into a pile at rest",
            () => Feel(host.Scene.Colliders),
            TryAllBoxes
        );
        report.Allocated("what 1,000 rays allocate", () => Feel(host.Scene.Colliders));
    }

    void AddBlock(Host host, Vector3 place)
    {
        // The reverse of the count in Run: (7, 3, 2) gives 7 + 10 * (3 + 10 * 2) = 237.
        places[(int)(place.X + Side * (place.Y + Side * place.Z))] = place;
        var block = host.Scene.Create("block");
        block.LocalPosition = place;
        block.Add<BoxCollider>();
        Timeline
            .In(host.Scope)
            .Then(Tweens.LocalMove(block, place + new Vector3(0.1f), 1))
            .Loop(kind: LoopKind.Yoyo);
    }

    static Ray RayThrough(Vector2 spot)
    {
        // The eye is outside the pile, and the aim lies in the plane z = 0: the spot (0.5, 0.5)
        // aims at (5, 5, 0), along (15, -15, 25) before it is normalised.
        var eye = new Vector3(-10, 20, -25);
        var aim = new Vector3(spot.X * Side, spot.Y * Side, 0);
        return new(eye, Vector3.Normalize(aim - eye));
    }

    void Feel(Colliders colliders)
    {
        hits = 0;
        foreach (var ray in rays)
            if (colliders.Ray(ray, out _))
                hits++;
    }

    void MoveArray()
    {
        share += 0.01f;
        for (var i = 0; i < places.Length; i++)
            places[i] = Vector3.Lerp(places[i], places[i] + new Vector3(0.1f), share % 1);
    }

    /// <summary>Upright boxes, each asked by each ray.</summary>
    void TryAllBoxes()
    {
        hits = 0;
        foreach (var ray in rays)
        {
            var nearest = float.MaxValue;
            // No part of these directions is zero: before normalising, x is at least 10, y at most
            // -10 and z is 25. So the inverse is finite.
            var inverse = Vector3.One / ray.Direction;
            foreach (var place in places)
            {
                // Distances along the ray to the two planes that bound the box on each axis. With
                // a negative direction the far plane comes first, which Min and Max below put in
                // order.
                var one = (place - new Vector3(0.5f) - ray.Origin) * inverse;
                var other = (place + new Vector3(0.5f) - ray.Origin) * inverse;
                var enters = Vector3.Min(one, other);
                var leaves = Vector3.Max(one, other);
                var entry = Math.Max(enters.X, Math.Max(enters.Y, enters.Z));
                // The ray is inside the box only once it has entered on all three axes, and until
                // it leaves on the first. Entries at 9, 12 and 10 with exits at 11, 14 and 13
                // miss, as 12 is beyond 11.
                if (entry < nearest && entry <= Math.Min(leaves.X, Math.Min(leaves.Y, leaves.Z)))
                    nearest = entry;
            }
            if (nearest < float.MaxValue)
                hits++;
        }
    }
}
