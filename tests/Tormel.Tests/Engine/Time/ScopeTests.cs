using Tormel.Engine;
using Tormel.Engine.Time;
using Xunit;

namespace Tormel.Tests.Engine.Time;

public class ScopeTests
{
    readonly List<string> heard = [];

    [Fact]
    public void A_second_call_in_a_slot_replaces_the_first_and_none_outlives_its_scope()
    {
        using var host = Game.Start();
        var level = host.Scope.Child("level");
        level.After(0.5, () => heard.Add("first"), slot: "end");
        level.After(1.0, () => heard.Add("second"), slot: "end");
        level.After(3.0, () => heard.Add("too late"));

        host.Run(0.9);
        Assert.Empty(heard);
        host.Run(0.2);
        Assert.Equal(["second"], heard);
        level.End();
        host.Run(5);
        Assert.Equal(["second"], heard);
        Assert.Equal(0, host.Scheduler.Count);
    }

    [Fact]
    public void After_a_stall_calls_come_in_the_order_of_their_times()
    {
        using var host = Game.Start();
        host.Scope.After(0.3, () => heard.Add("late"));
        host.Scope.After(0.1, () => heard.Add("early"));
        host.Scope.After(0.1, () => heard.Add("early too"));
        host.Step(2);
        Assert.Equal(["early", "early too", "late"], heard);
    }

    [Fact]
    public void A_wait_goes_on_in_the_step_of_its_end_and_a_lost_one_still_cleans_up()
    {
        using var host = Game.Start();
        var level = host.Scope.Child("level");
        var isOpen = true;
        _ = Play();
        host.Run(0.5);
        Assert.Equal(["delay over"], heard);
        isOpen = false;
        host.Step();
        Assert.Equal(["delay over", "popup closed"], heard);
        level.End();
        host.Run(5);
        Assert.Equal(["delay over", "popup closed", "cover removed"], heard);
        Assert.True(level.Until(() => true).IsCanceled);

        async Task Play()
        {
            try
            {
                await level.Delay(0.5);
                heard.Add("delay over");
                await level.Until(() => !isOpen);
                heard.Add("popup closed");
                await level.Delay(1);
                heard.Add("never");
            }
            finally
            {
                heard.Add("cover removed");
            }
        }
    }

    [Fact]
    public void An_error_in_a_task_that_nobody_awaits_is_reported_but_a_lost_wait_is_none()
    {
        var errors = new List<string>();
        using var host = Game.Start(errors);
        var level = host.Scope.Child("level");
        Fail().FireAndForget();
        level.Delay(5).FireAndForget();
        host.Step();
        level.End();
        host.Run(0.1);
        Assert.Equal(["no such level"], errors);

        async Task Fail()
        {
            await level.NextStep();
            throw new InvalidOperationException("no such level");
        }
    }

    [Fact]
    public void Everything_in_a_scope_ends_once_even_if_one_thing_fails_or_ends_another()
    {
        var errors = new List<string>();
        using var host = Game.Start(errors);
        var level = host.Scope.Child("level");
        var inner = level.Child("popup");
        inner.OnEnd(() => heard.Add("popup"));
        level.OnEnd(() => heard.Add("first"));
        level.OnEnd(() => throw new InvalidOperationException("broken"));
        level.OnEnd(inner.End);
        level.End();
        level.End();
        Assert.Equal(["popup", "first"], heard);
        Assert.Equal(["broken"], errors);
    }

    [Fact]
    public void The_calendar_keeps_time_for_a_day()
    {
        var clock = new Clock(new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        for (var i = 0; i < 24 * 3600 * 60; i++)
            clock.Advance(Host.StepSeconds);
        Assert.InRange(
            (clock.UtcNow - new DateTime(2030, 1, 2)).Duration().TotalMilliseconds,
            0,
            1
        );
        clock.SetUtcNow(new(2031, 5, 5));
        Assert.Equal(new(2031, 5, 5), clock.UtcNow);
    }
}
