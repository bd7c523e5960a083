/*
 * Checks the life of nodes and their behaviours: when hooks run, what happens when nodes are
 * destroyed or fail in the middle of it, and how the tree keeps places and order. A listener
 * writes each of its hooks into a list that it shares with the test, and Expect compares that list
 * and empties it. Changes to the tree are made directly, and the host is stepped where starting
 * and updating matter.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Tests.Engine.Scene;

public class NodeTests
{
    readonly List<string> heard = [];

    /// <summary>
    /// Writes down each hook, with its name in front to tell listeners apart. The optional actions
    /// run after the entry is written, so a hook that throws or destroys a node still leaves its
    /// trace.
    /// </summary>
    sealed class Listener(List<string> heard, string name = "") : Behaviour
    {
        public Action? Enabling { get; init; }
        public Action? Updating { get; init; }

        protected override void OnCreate() => heard.Add(name + "created");

        protected override void OnEnable()
        {
            heard.Add(name + "enabled");
            Enabling?.Invoke();
        }

        protected override void OnStart() => heard.Add(name + "started");

        protected override void OnUpdate()
        {
            heard.Add(name + "updated");
            Updating?.Invoke();
        }

        protected override void OnDisable() => heard.Add(name + "disabled");

        protected override void OnDestroy()
        {
            heard.Add(name + "destroyed");
            // Destroying again from within the hook must neither loop nor bring a second
            // "destroyed".
            Node.Destroy();
        }
    }

    [Fact]
    public void Hooks_come_in_order_and_only_while_the_node_takes_part()
    {
        using var host = Game.Start();
        var screen = host.Scene.Create("screen");
        screen.Active = false;
        var node = new Node("button", screen);
        node.Add(new Listener(heard));
        // Under a parent that is switched off not even "created" is heard.
        Expect();
        // Creating and enabling happen at once, while starting waits for the next step and comes
        // just before the first update.
        screen.Active = true;
        Expect("created", "enabled");
        host.Step();
        Expect("started", "updated");
        screen.Active = false;
        host.Step();
        Expect("disabled");
        // Switching on again brings neither "created" nor "started" a second time.
        screen.Active = true;
        host.Step();
        Expect("enabled", "updated");
        // The new parent belongs to no scene, so moving there disables the listener without
        // destroying it.
        node.SetParent(new Node("outside the scene"));
        host.Step();
        Expect("disabled");
        node.SetParent(screen);
        Expect("enabled");
        screen.Destroy();
        host.Step();
        Expect("disabled", "destroyed");
        Assert.False(node.IsAlive);

        // What was never created in a scene is not told of its end either, so the list stays
        // empty.
        var neverSeen = new Node("never seen");
        neverSeen.Add(new Listener(heard));
        neverSeen.Destroy();
        Expect();
    }

    /// <summary>
    /// Compares the whole list, so an unexpected extra hook fails too, and clears it so that the
    /// next call sees just what came since.
    /// </summary>
    void Expect(params string[] expected)
    {
        Assert.Equal(expected, heard);
        heard.Clear();
    }

    [Fact]
    public void Nodes_may_come_and_go_while_others_are_switched_on_or_updated()
    {
        using var host = Game.Start();
        // Built outside the scene, so that adding it switches on all three children in one go
        // while the first destroys itself.
        var screen = new Node("screen");
        var first = new Node("a", screen);
        var second = new Node("b", screen);
        var third = new Node("c", screen);
        first.Add(new Listener(heard, "a ") { Enabling = first.Destroy });
        second.Add(new Listener(heard, "b ") { Updating = third.Destroy });
        third.Add(new Listener(heard, "c "));
        host.Scene.Add(screen);
        Assert.Contains("b enabled", heard);
        Assert.Contains("c enabled", heard);
        heard.Clear();
        host.Step();
        // The second destroys the third before its turn in the same step. No "c started" is heard,
        // which shows that a listener starts right before its own update and not in a round of
        // starts beforehand.
        Expect("b started", "b updated", "c disabled", "c destroyed");
        Assert.Equal([second], screen.Children);
    }

    [Fact]
    public void A_failing_hook_keeps_no_other_from_running()
    {
        var errors = new List<string>();
        using var host = Game.Start(errors);
        var screen = host.Scene.Create("screen");
        screen.Add(
            new Listener(heard, "a ") { Enabling = () => throw new InvalidOperationException("no") }
        );
        screen.Add(new Listener(heard, "b "));
        host.Step();
        Assert.Equal(["no"], errors);
        Assert.Contains("b updated", heard);
        // The listener whose enabling threw is not shut out: it is updated like the other.
        Assert.Contains("a updated", heard);
    }

    [Fact]
    public void What_hangs_under_a_lost_node_is_lost_and_nothing_hangs_under_itself()
    {
        using var host = Game.Start();
        var rig = host.Scene.Create("rig");
        var block = new Node("block", rig);
        // The block hangs under the rig, so this would close a ring in the tree.
        Assert.Throws<ArgumentException>(() => rig.SetParent(block));
        rig.Destroy();
        // The block went with its rig, and a node made under it is dead from the start.
        Assert.False(new Node("spark", block).IsAlive);
        Assert.Empty(host.Scene.Roots);
    }

    [Fact]
    public void Reparenting_keeps_place_rotation_and_size()
    {
        using var host = Game.Start();
        var rig = host.Scene.Create("rig");
        rig.LocalPosition = new(1, 2, 3);
        rig.LocalRotation = Rotations.FromEuler(30, -36, 0);
        rig.LocalScale = new(2);
        var block = host.Scene.Create("block");
        block.LocalPosition = new(-1, 0, 4);
        block.LocalRotation = Rotations.FromEuler(0, 90, 90);
        // The position alone would not show a wrong rotation or size, so a corner away from the
        // centre is remembered as well.
        var (place, corner) = (block.Position, block.ToWorld(Vector3.One));
        block.SetParent(rig);
        Assert.InRange(Vector3.Distance(place, block.Position), 0, 1e-4f);
        Assert.InRange(Vector3.Distance(corner, block.ToWorld(Vector3.One)), 0, 1e-4f);
        // Moving the rig must now carry the block along, which shows that it really hangs there
        // and did not just keep its place.
        rig.LocalPosition += Vector3.UnitX;
        Assert.InRange(
            Vector3.Distance(corner + Vector3.UnitX, block.ToWorld(Vector3.One)),
            0,
            1e-4f
        );
        Assert.Equal([rig], host.Scene.Roots);
    }

    [Fact]
    public void Siblings_change_places_also_among_the_roots()
    {
        using var host = Game.Start();
        // ToArray makes the nodes now and once. Without it, each use of the sequence would create
        // them again.
        var nodes = new[] { "a", "b", "c" }.Select(host.Scene.Create).ToArray();
        nodes[2].SetAsFirstSibling();
        nodes[0].SetAsLastSibling();
        // From abc, moving c to the front gives cab, and moving a to the end gives cba.
        Assert.Equal("cba", string.Concat(host.Scene.Roots));
        Assert.Equal(2, nodes[0].SiblingIndex);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 324, 0)]
    [InlineData(90, 45, 0)]
    [InlineData(270, 120, 0)]
    [InlineData(350, 10, 200)]
    public void Euler_degrees_survive_a_round_trip(float x, float y, float z)
    {
        // At 90 and 270 degrees about X, the turns about Y and Z fall together and cannot be told
        // apart, so these cases have Z at 0. Angles come back as given, such as 324 and not -36.
        var degrees = Rotations.FromEuler(x, y, z).ToEuler();
        Assert.InRange(Vector3.Distance(new(x, y, z), degrees), 0, 0.05f);
    }
}
