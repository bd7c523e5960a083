using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Motion;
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
        var title = new Element("title", popup) { AnchoredPosition = new(10, 300) };
        var button = new Element("button", popup);
        Play();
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
        bounce.Play();
        host.Run(0.2);
        pulse.Stop();
        bounce.Stop(seconds: 0.3f);
        host.Run(0.4);
        Assert.Equal(new Vector3(2), badge.LocalScale);
        pulse.Play();
        host.Run(0.2);
        Assert.NotEqual(new Vector3(2), badge.LocalScale);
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
    public void Four_groups_show_one_after_another_and_hide_again()
    {
        var groups = Enumerable.Range(0, 4).Select(i => new Element($"{i}", popup)).ToArray();
        var animation = new UiSequentialShowAnimation { AnimationGroups = groups };
        var isOver = -1f;
        var start = host.Clock.Time;
        animation.PlayShow(host.Scope, () => isOver = Now(), includeFinalDelay: true);
        Near([0.3f, 0.4f, 0.5f, 2.1f], Starts(group => group.Alpha > 0));
        host.Run(1);
        Assert.Equal(2.6f, isOver, 0.02f);
        Assert.All(groups, group => Assert.Equal(Vector2.Zero, group.AnchoredPosition));

        start = host.Clock.Time;
        animation.PlayHide(host.Scope);
        Near([0, 0.1f, 0.2f, 0.3f], Starts(group => group.Alpha < 1));
        host.Run(1);
        Assert.All(groups, group => Assert.False(group.Active));

        float Now() => (float)(host.Clock.Time - start);

        void Near(float[] expected, float[] actual)
        {
            foreach (var (wanted, found) in expected.Zip(actual))
                Assert.Equal(wanted, found, (float)Host.StepSeconds * 1.01f);
        }

        float[] Starts(Func<Element, bool> hasBegun)
        {
            var starts = new float[4];
            Array.Fill(starts, -1);
            while (starts.Contains(-1))
            {
                host.Step();
                for (var i = 0; i < 4; i++)
                    if (starts[i] < 0 && hasBegun(groups[i]))
                        starts[i] = Now();
            }
            return starts;
        }
    }

    [Theory]
    [InlineData(0.25f, 0.25f, 0.25f, 0.125f)]
    [InlineData(0.25f, 0.25f, 0.75f, 0.875f)]
    [InlineData(0, 0, 0.3f, 0.3f)]
    [InlineData(0.5f, 0.5f, 1, 1)]
    public void A_ride_starts_and_stops_softly(float attack, float decay, float time, float way) =>
        Assert.Equal(way, EaseFactory.EaseAttackDecay(attack, decay)(time), 1e-5f);

    [Fact]
    public void Starting_and_stopping_can_take_no_longer_than_the_ride()
    {
        var error = Assert.Throws<ArgumentException>(() => EaseFactory.EaseAttackDecay(0.5f, 0.6f));
        Assert.Equal("Sum of attack and decay ratio must not be bigger than 1.", error.Message);
    }
}
