/*
 * Checks the show and hide animation of interface groups and the attack and decay ease against
 * known times and values. The animation test steps a game host and notes when each group's alpha
 * first changes, on the host's own clock. xunit builds a new instance for each test, so tests
 * share no game, and Dispose ends it.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Library.Interface;
using Tormel.Library.Motion;
using Xunit;

namespace Tormel.Library.Tests;

public sealed class MotionTests : IDisposable
{
    readonly LibraryGame game = new();

    Host Host => game.Host;

    public void Dispose() => game.Dispose();

    [Fact]
    public void FourGroupsShowOneAfterAnotherAndHideAgain()
    {
        var popup = Host.Interface.AddRoot("popup", 0);
        var groups = Enumerable.Range(0, 4).Select(i => new Element($"{i}", popup)).ToArray();
        var animation = new UiSequentialShowAnimation { AnimationGroups = groups };
        var isOver = -1f;
        var start = Host.Clock.Time;
        animation.PlayShow(Host.Scope, () => isOver = Now(), includeFinalDelay: true);
        Near([0.3f, 0.4f, 0.5f, 2.1f], Starts(group => group.Alpha > 0));
        Host.Run(1);
        Assert.Equal(2.6f, isOver, 0.02f);
        Assert.All(groups, group => Assert.Equal(Vector2.Zero, group.AnchoredPosition));

        // Now() reads this variable when it is called, so from here on the same helpers count from
        // the start of the hiding.
        start = Host.Clock.Time;
        animation.PlayHide(Host.Scope);
        Near([0, 0.1f, 0.2f, 0.3f], Starts(group => group.Alpha < 1));
        Host.Run(1);
        Assert.All(groups, group => Assert.False(group.Active));

        float Now() => (float)(Host.Clock.Time - start);

        void Near(float[] expected, float[] actual)
        {
            // A start is only noticed after a whole step, so it may be read one step off; the 1.01
            // leaves room for rounding.
            foreach (var (wanted, found) in expected.Zip(actual))
                Assert.Equal(wanted, found, (float)Engine.Host.StepSeconds * 1.01f);
        }

        // Steps the host itself until all four groups have begun, with -1 marking those still
        // waiting, so the animation must already be playing.
        float[] Starts(Func<Element, bool> hasBegun)
        {
            var starts = new float[4];
            Array.Fill(starts, -1);
            while (starts.Contains(-1))
            {
                Host.Step();
                for (var i = 0; i < 4; i++)
                    if (starts[i] < 0 && hasBegun(groups[i]))
                        starts[i] = Now();
            }
            return starts;
        }
    }

    /// <summary>
    /// Without attack and decay the way equals the time. With a quarter each it lags at 0.25 and
    /// mirrors that at 0.75: 1 - 0.125 = 0.875.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0.25f, 0.25f, 0.125f)]
    [InlineData(0.25f, 0.25f, 0.75f, 0.875f)]
    [InlineData(0, 0, 0.3f, 0.3f)]
    [InlineData(0.5f, 0.5f, 1, 1)]
    public void ARideStartsAndStopsSoftly(float attack, float decay, float time, float way) =>
        Assert.Equal(way, EaseFactory.EaseAttackDecay(attack, decay)(time), 1e-5f);

    [Fact]
    public void StartingAndStoppingCanTakeNoLongerThanTheRide()
    {
        // Building the ease must already throw, as it is never given a time here: 0.5 + 0.6 is
        // 1.1.
        var error = Assert.Throws<ArgumentException>(() => EaseFactory.EaseAttackDecay(0.5f, 0.6f));
        Assert.Equal("Sum of attack and decay ratio must not be bigger than 1.", error.Message);
    }
}
