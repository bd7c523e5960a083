/*
 * Checks the timeline: the order of its steps and calls, loops, stopping, restarting, time scales,
 * errors and the tweens that move nodes. Most tests build a timeline in a host's scope, run the
 * host for a set time and compare a position, or the list of calls heard, with values worked out
 * by hand. Linear easing is used where a value half-way is checked, so that progress equals the
 * share of time gone.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Tests.Engine.Motion;

public class TimelineTests
{
    /// <summary>
    /// Collects what the calls say, in order. It starts empty in each test, because xUnit makes a
    /// new instance for each.
    /// </summary>
    readonly List<string> heard = [];

    [Fact]
    public void Steps_follow_each_other_and_calls_come_in_order()
    {
        using var host = Game.Start();
        var node = host.Scene.Create("block");
        // Then starts after what came before and With runs beside it, so the move takes 0 to 0.5,
        // the call falls at 0.5, the wait lasts until 1 and the way back until 2. At counts from
        // the start of the timeline instead, so its call comes first although it is added late.
        var timeline = Timeline
            .In(host.Scope)
            .Then(Tweens.Move(node, new(1, 0, 0), 0.5f).By(Ease.Linear))
            .With(Tweens.Scale(node, 2, 0.25f))
            .Then(() => heard.Add($"there at {node.Position.X}"))
            .Wait(0.5f)
            .Then(Tweens.Move(node, Vector3.Zero, 1).By(Ease.Linear))
            .At(0.1f, () => heard.Add("early"))
            .OnComplete(() => heard.Add("done"));

        // At 0.25 the move is half done while the shorter scaling beside it has just ended.
        host.Run(0.25);
        Assert.Equal(0.5f, node.Position.X, 1e-4f);
        Assert.Equal(2, node.LocalScale.Y);
        host.Run(0.75);
        Assert.Equal(["early", "there at 1"], heard);
        // Now at 1.5 seconds, half-way through the move back, which began at 1.
        host.Run(0.5);
        Assert.Equal(0.5f, node.Position.X, 1e-4f);
        Assert.True(timeline.IsRunning);
        host.Run(0.5);
        Assert.False(timeline.IsRunning);
        Assert.Equal(["early", "there at 1", "done"], heard);
        // A finished timeline must leave the animator, or ended ones would pile up there.
        Assert.Equal(0, host.Animator.Count);
    }

    [Fact]
    public void A_curve_leads_past_what_draws_it()
    {
        using var host = Game.Start();
        var node = host.Scene.Create("ball");
        var high = new Vector3(1, 4, 0);
        var end = new Vector3(2, 0, 0);
        Timeline
            .In(host.Scope)
            .Then(Tweens.BezierMove(node, Vector3.Zero, high, end, 1).By(Ease.Linear))
            .Then(Tweens.LocalBezierMove(node, end, high, high, Vector3.Zero, 1).By(Ease.Linear));
        // Half-way, the curve with one control point gives a quarter of each end and half of the
        // control: x is 0.5 + 0.5 and y is 2. With two control points the ends weigh an eighth and
        // the controls three eighths each: x is 0.25 + 0.75 and y is 3.
        foreach (var place in (Vector3[])[new(1, 2, 0), end, new(1, 3, 0), Vector3.Zero])
        {
            host.Run(0.5);
            Assert.Equal(0, Vector3.Distance(place, node.Position), 1e-4f);
        }
    }

    [Fact]
    public void Stopping_with_completion_jumps_to_the_end_and_makes_each_due_call_once()
    {
        using var host = Game.Start();
        var node = host.Scene.Create("block");
        // Declared before it is built because its own calls refer to it. They run later, when the
        // variable has been set.
        Timeline timeline = null!;
        timeline = Timeline
            .In(host.Scope)
            .Then(Tweens.Move(node, Vector3.UnitX, 0.2f))
            .Then(() => heard.Add("arrived"))
            .Then(() => timeline.Stop(complete: true))
            .Then(Tweens.Move(node, Vector3.UnitY, 1))
            .Then(() => heard.Add("back"))
            .OnComplete(() => heard.Add(timeline.IsRunning ? "still running" : "done"));
        // The stop comes from within a call at 0.2 seconds. It must jump over the second move,
        // which would last until 1.2, and still make the calls after it, without making "arrived"
        // or itself happen again.
        host.Run(0.3);
        // "done" rather than "still running" shows that the timeline already counts as ended when
        // its completion call is made.
        Assert.Equal(["arrived", "back", "done"], heard);
        Assert.Equal(Vector3.UnitY, node.Position);
        // Stopping what has ended does nothing: no call is repeated, so the count stays at three.
        timeline.Stop(complete: true);
        host.Run(3);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void Stopping_without_completion_leaves_all_as_it_is()
    {
        using var host = Game.Start();
        var node = host.Scene.Create("block");
        var level = host.Scope.Child("level");
        Timeline
            .In(level)
            .Then(Tweens.Move(node, Vector3.UnitX, 1).By(Ease.Linear))
            .OnComplete(() => heard.Add("never"));
        host.Run(0.5);
        // Ending a scope stops its timelines where they are: the node stays half-way and the
        // completion call is not made.
        level.End();
        host.Run(2);
        Assert.Equal(0.5f, node.Position.X, 1e-4f);
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 0.75, 0.75)]
    [InlineData(LoopKind.Restart, 1.25, 0.25)]
    [InlineData(LoopKind.Restart, 7.5, 0.5)]
    [InlineData(LoopKind.Yoyo, 0.75, 0.75)]
    [InlineData(LoopKind.Yoyo, 1.25, 0.75)]
    [InlineData(LoopKind.Yoyo, 2.25, 0.25)]
    public void Endless_loops_start_again_or_turn_back(LoopKind kind, double seconds, float x)
    {
        using var host = Game.Start();
        var node = host.Scene.Create("badge");
        Timeline
            .In(host.Scope)
            .Then(Tweens.Move(node, Vector3.UnitX, 1).By(Ease.Linear))
            .Then(() => heard.Add("round"))
            .Loop(kind: kind);
        host.Run(seconds);
        Assert.Equal(x, node.Position.X, 1e-4f);
        // With Yoyo the call sits at the far end and is heard once per trip out and back, at 1, 3,
        // 5 seconds and so on. The cast comes before the division, so 2.25 gives 3 / 2, which is
        // 1, and 0.75 gives 1 / 2, which is 0.
        var roundsThere = kind == LoopKind.Restart ? (int)seconds : (int)(seconds + 1) / 2;
        Assert.Equal(roundsThere, heard.Count);
    }

    [Fact]
    public void One_long_step_plays_all_rounds_it_spans()
    {
        using var host = Game.Start();
        // Four rounds of 0.25 seconds fit into one step of ten, so the calls of rounds that no
        // frame fell into must be made as well.
        Timeline.In(host.Scope).Then(() => heard.Add("tick")).Wait(0.25f).Loop(4);
        host.Step(10);
        Assert.Equal(4, heard.Count);
        // A round without length never uses up any time, so an endless loop of it could hang the
        // step. It is played once, which makes five calls in all.
        Timeline.In(host.Scope).Then(() => heard.Add("no length")).Loop();
        host.Step(10);
        Assert.Equal(5, heard.Count);
    }

    [Fact]
    public void Time_can_stand_still_for_the_game_alone_or_run_faster_for_one_timeline()
    {
        using var host = Game.Start();
        float scaled = 0,
            unscaled = 0,
            twice = 0;
        Timeline.In(host.Scope).Then(Tweens.Float(0, 1, 1, v => scaled = v).By(Ease.Linear));
        // The assignment applies to the timeline that the chain returns, so the variable-less
        // timeline still gets its speed.
        Timeline
            .In(host.Scope)
            .Then(Tweens.Float(0, 1, 1, v => twice = v).By(Ease.Linear))
            .TimeScale = 2;
        Timeline
            .In(host.Scope)
            .Then(Tweens.Float(0, 1, 1, v => unscaled = v).By(Ease.Linear))
            .Unscaled = true;
        host.Run(0.25);
        // From here the game's clock stands still. The first stays at 0.25, the fast one at 2 ×
        // 0.25, and the unscaled one goes on to 0.5.
        host.Clock.TimeScale = 0;
        host.Run(0.25);
        Assert.Equal(
            (0.25f, 0.5f, 0.5f),
            (MathF.Round(scaled, 3), MathF.Round(twice, 3), MathF.Round(unscaled, 3))
        );
    }

    [Fact]
    public void An_error_in_a_call_stops_neither_the_timeline_nor_others()
    {
        var errors = new List<string>();
        using var host = Game.Start(errors);
        Timeline
            .In(host.Scope)
            .Then(() => throw new InvalidOperationException("call"))
            .Then(Tweens.Float(0, 1, 1, _ => throw new InvalidOperationException("tween")))
            .Then(() => heard.Add("after"));
        Timeline.In(host.Scope).Wait(0.5f).Then(() => heard.Add("other"));
        host.Run(1.1);
        // The tween throws whenever it is given a value, yet it is reported once and not again in
        // every frame.
        Assert.Equal(["call", "tween"], errors);
        // The failed tween still takes up its second, so "after" comes at 1, behind "other" at
        // 0.5.
        Assert.Equal(["other", "after"], heard);
    }

    [Fact]
    public void Tweens_of_a_node_that_is_gone_end_and_their_timeline_goes_on()
    {
        using var host = Game.Start();
        var node = host.Scene.Create("block");
        Timeline
            .In(host.Scope)
            .Then(Tweens.Move(node, Vector3.UnitX, 1))
            .OnComplete(() => heard.Add("done"));
        // Nothing but the node's tween fills this endless loop, so it has to end with the node or
        // it would run for nothing.
        var spinning = Timeline
            .In(host.Scope)
            .Then(Tweens.RotateByLocal(node, new(0, 360, 0), 1))
            .Loop();
        host.Run(0.5);
        node.Destroy();
        var position = node.Position;
        host.Run(1);
        Assert.Equal(position, node.Position);
        Assert.Equal(["done"], heard);
        Assert.False(spinning.IsRunning);
    }

    [Fact]
    public void A_timeline_can_be_restarted_from_its_own_call_and_after_its_end()
    {
        using var host = Game.Start();
        Timeline timeline = null!;
        timeline = Timeline
            .In(host.Scope)
            .Wait(0.1f)
            .Then(() =>
            {
                heard.Add("round");
                // The first two rounds restart before "end" is reached, so the rest of those
                // rounds is dropped. The third goes through.
                if (heard.Count < 3)
                    timeline.Restart();
            })
            .Then(() => heard.Add("end"));
        host.Run(1);
        Assert.Equal(["round", "round", "round", "end"], heard);
        // Four entries are there by now, so the condition no longer holds and one plain round adds
        // "round" and "end", making six.
        timeline.Restart();
        host.Run(1);
        Assert.Equal(6, heard.Count);
    }

    [Fact]
    public void A_group_is_eased_as_a_whole()
    {
        using var host = Game.Start();
        var node = host.Scene.Create("block");
        Timeline
            .In(host.Scope)
            .Then(
                Timeline
                    .Group(back =>
                        back.Wait(0.5f).Then(Tweens.Move(node, Vector3.UnitX, 0.5f).By(Ease.Linear))
                    )
                    .By(t => t * t)
            );
        // Half-way, the eased time is 0.5 squared, or 0.25, which is still inside the wait of 0.5,
        // so the node has not moved.
        host.Run(0.5);
        Assert.Equal(0, node.Position.X);
        host.Run(0.4);
        // 0.9 squared is 0.81: 0.31 of the 0.5 seconds that the move takes.
        Assert.Equal(0.62f, node.Position.X, 1e-3f);
    }

    [Fact]
    public void Rotations_take_the_short_way_and_growing_from_nothing_gives_numbers()
    {
        using var host = Game.Start();
        var parent = host.Scene.Create("rig");
        var node = new Node("block", parent) { LocalRotation = Rotations.FromEuler(0, 350, 0) };
        // A parent of no size has no inverse to turn a world position into a local one, so a
        // careless move of its child would yield NaN.
        parent.LocalScale = Vector3.Zero;
        Timeline
            .In(host.Scope)
            .Then(Tweens.Rotate(node, Rotations.FromEuler(0, 10, 0), 1).By(Ease.Linear))
            .With(Tweens.Scale(parent, 1, 1))
            .With(Tweens.Move(node, new(3, 0, 0), 1));
        host.Run(0.5);
        // From 350 to 10 degrees the short way is 20 degrees and passes 0, where the node looks
        // along Z. The long way would pass 180 and give -1.
        Assert.Equal(1, node.Forward.Z, 1e-4f);
        host.Run(0.5);
        Assert.Equal(3, node.Position.X, 1e-4f);
    }

    [Fact]
    public void A_punch_goes_out_and_back_and_a_shake_stays_within_its_strength()
    {
        using var host = Game.Start();
        var punched = host.Scene.Create("punched");
        var shaken = host.Scene.Create("shaken");
        Timeline.In(host.Scope).Then(Tweens.PunchPosition(punched, new(0, 0, 0.15f), 0.2f));
        Timeline
            .In(host.Scope)
            .Then(Tweens.ShakePosition(shaken, 0.25f, new(0.05f), 1000, 20, fade: false));
        var farthest = 0f;
        var places = new HashSet<Vector3>();
        for (var i = 0; i < 15; i++)
        {
            host.Step();
            Assert.InRange(punched.Position.Z, -1e-6f, 0.15f);
            // The strength of 0.05 holds for each axis, so the farthest corner lies at 0.05 times
            // the root of 3, about 0.0866.
            Assert.InRange(shaken.Position.Length(), 0, 0.0867f);
            farthest = Math.Max(farthest, punched.Position.Z);
            places.Add(shaken.Position);
        }
        Assert.True(farthest > 0.14f);
        // The shake has to find a new place in every step. A repeated one would make the set
        // smaller than the number of steps.
        Assert.Equal(15, places.Count);
        Assert.InRange(Vector3.Distance(punched.Position, shaken.Position), 0, 1e-6f);
    }

    [Fact]
    public void Blows_in_quick_turn_leave_a_thing_as_it_was()
    {
        using var host = Game.Start();
        var counter = host.Scene.Create("counter");
        // A round starts every 0.05 seconds but its motions last 0.15, so about three of each kind
        // overlap. If one took the displaced state for the resting one, the error would grow over
        // the 200 rounds.
        for (var i = 0; i < 200; i++)
        {
            Timeline.In(host.Scope).Then(Tweens.PunchScale(counter, new(-0.2f), 0.15f, 0, 0));
            Timeline.In(host.Scope).Then(Tweens.ShakePosition(counter, 0.15f, new(0.3f)));
            Timeline.In(host.Scope).Then(Tweens.ShakeRotation(counter, 0.15f, new(0, 0, 15)));
            host.Run(0.05);
        }
        // Long enough for the last blows to end before the node is compared with its start.
        host.Run(0.2);
        Assert.InRange(Vector3.Distance(Vector3.One, counter.LocalScale), 0, 1e-3f);
        Assert.InRange(counter.Position.Length(), 0, 1e-3f);
        Assert.InRange(Vector3.Distance(Vector3.UnitX, counter.Right), 0, 1e-3f);
    }

    [Fact]
    public void Moving_a_thousand_nodes_allocates_nothing()
    {
        using var host = Game.Start();
        for (var i = 0; i < 1000; i++)
            Timeline
                .In(host.Scope)
                .Then(Tweens.Move(host.Scene.Create("block"), Vector3.One, 1))
                .Loop(kind: LoopKind.Yoyo);
        // Nodes and timelines are made beforehand, so what is measured is the playing and not the
        // setting up.
        Assert.Equal(0, Garbage.Of(() => host.Run(1)));
    }
}
