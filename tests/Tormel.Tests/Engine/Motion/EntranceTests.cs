/*
 * Checks that entrances and looping animations leave a node in its own place and size, even when
 * they overlap, start early or are cut short. xUnit makes a new instance for each test, so the
 * constructor gives each one a fresh host with an empty popup in its scene, and Dispose ends that
 * host. The tests start a motion, run the host for some seconds and compare the node with where it
 * stood before.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Tests.Engine.Motion;

public class EntranceTests : IDisposable
{
    readonly Host host = Game.Start();
    readonly Element popup = new("popup");

    public EntranceTests() => host.Scene.Add(popup);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Rows_come_in_at_their_times_and_take_presses_once_they_are_there()
    {
        // With a rise of 50 the title starts at 250 and climbs to 300. Its entrance begins at 0.4
        // seconds, so at 0.5 it is still between the two.
        var title = new Element("title", popup) { AnchoredPosition = new(10, 300) };
        var button = new Element("button", popup);
        Play();
        // Both must be unseen as soon as Play returns, before any frame, or they would flash up at
        // full strength.
        Assert.Equal((0, 0), (title.Alpha, button.Alpha));
        host.Run(0.5);
        Assert.InRange(title.Alpha, 0.1f, 0.9f);
        Assert.InRange(title.AnchoredPosition.Y, 251, 299);
        Assert.False(button.IsInteractive);

        // Closed and opened again half-way: the title must not settle 50 below its place.
        Play();
        host.Run(2.1);
        Assert.Equal(new Vector2(10, 300), title.AnchoredPosition);
        Assert.Equal(1, button.Alpha);
        Assert.True(button.IsInteractive);
        // The remembered pose has to go once the title has settled, so that a later entrance
        // starts from the place the title has then.
        Assert.Null(title.Get<RestPose>());

        void Play() =>
            Entrance.Play(
                host.Scope,
                [new(0.4f, title, Rise: 50), new(1.5f, button, Rise: 50, Clickable: true)]
            );
    }

    [Fact]
    public void Parts_of_a_column_settle_where_the_column_puts_them()
    {
        var column = new Column(parent: popup) { SizeDelta = new(400, 400) };
        var upper = new Element("upper", column) { SizeDelta = new(400, 200) };
        var lower = new Element("lower", column) { SizeDelta = new(400, 200) };
        // Begun before the column was ever laid out.
        Entrance.Play(host.Scope, [new(0, upper), new(0.1f, lower)]);
        host.Run(1);
        // Y grows upwards, so the upper part lies one height of 200 above the lower. The final 1
        // is a number of decimal places.
        Assert.Equal(200, upper.ScreenRect.Y - lower.ScreenRect.Y, 1);
    }

    [Fact]
    public void A_loop_brings_its_node_back_to_where_it_stood()
    {
        var badge = new Element("badge", popup) { LocalScale = new(2) };
        var screen = host.Scope.Child("screen");
        var pulse = Pulse(1.1f);
        var bounce = Pulse(0.5f);
        pulse.Play();
        host.Run(0.2);
        // The second loop starts while the first has the badge off its size. Both must still take
        // 2 as the size at rest, not the one found half-way.
        bounce.Play();
        host.Run(0.2);
        pulse.Stop();
        bounce.Stop(seconds: 0.3f);
        host.Run(0.4);
        Assert.Equal(new Vector3(2), badge.LocalScale);
        pulse.Play();
        host.Run(0.2);
        Assert.NotEqual(new Vector3(2), badge.LocalScale);
        // Ending the scope puts the size back at once, with no step in between.
        screen.End();
        Assert.Equal(new Vector3(2), badge.LocalScale);

        LoopAnimation Pulse(float size) =>
            new(
                screen,
                badge,
                (steps, rest) => steps.Then(Tweens.Scale(badge, rest.Scale * size, 0.3f)),
                LoopKind.Yoyo
            );
    }

    [Fact]
    public void A_node_that_goes_while_it_pulses_is_forgotten()
    {
        var badge = PulseAndGo();
        GC.Collect();
        Assert.False(badge.TryGetTarget(out _));

        // Kept out of line so that no local of the test's own frame holds the node while the
        // garbage is collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference<Element> PulseAndGo()
        {
            var node = new Element("badge", popup);
            node.Add(new Pulsing());
            host.Run(0.1);
            node.Destroy();
            host.Run(0.1);
            return new(node);
        }
    }

    /// <summary>Moves its node for as long as that is shown.</summary>
    sealed class Pulsing : Behaviour
    {
        LoopAnimation? pulse;

        protected override void OnEnable()
        {
            // The loop belongs to the host's scope, which outlives the node, so a loop that stayed
            // registered there would keep the node in memory.
            pulse = new(Host.Current.Scope, Node, (steps, _) =>
                steps.Then(Tweens.Scale(Node, 2, 1))
            );
            pulse.Play();
        }

        protected override void OnDisable() => pulse!.Stop();
    }
}
