using Tormel.Engine;
using Tormel.Engine.Time.Timers;
using Xunit;

namespace Tormel.Tests.Engine.Time;

public class TimerTests : IDisposable
{
    readonly Host host = Game.Start();
    readonly List<string> heard = [];

    public void Dispose() => host.Dispose();

    CountdownTimer Listen(CountdownTimer timer)
    {
        timer.OnStarted += () => heard.Add("started");
        timer.OnLoopComplete += () => heard.Add("loop");
        timer.OnCountdownComplete += () => heard.Add("complete");
        timer.OnStopped += () => heard.Add("stopped");
        return timer;
    }

    [Fact]
    public void A_delayed_countdown_starts_and_ticks_in_the_right_steps()
    {
        var timer = Listen(new CountdownTimer(3));
        var ticks = 0;
        timer.OnTicked += () => ticks++;
        timer.Start(delay: 2);
        for (var i = 0; i < 3; i++)
            host.Step(0.5);
        Assert.Empty(heard);
        host.Step(0.5);
        Assert.Equal((1, 0), (heard.Count, ticks));
        host.Step(0.5);
        Assert.Equal((1, 2.5f), (ticks, timer.Seconds));
    }

    [Fact]
    public void Three_loops_tell_of_two_and_of_the_end()
    {
        Listen(new CountdownTimer(0.5f, loopCount: 3)).Start();
        host.Run(5);
        Assert.Equal(["started", "loop", "loop", "complete", "stopped"], heard);
    }

    [Fact]
    public void Timers_stand_still_under_a_popup_unless_told_otherwise()
    {
        var normal = new CountdownTimer(10);
        var steady = new CountdownTimer(10) { IsPausedDuringModalUi = false };
        normal.Start();
        steady.Start();
        TimerService.Instance.IsModalUiOpen = () => true;
        host.Run(1);
        Assert.Equal((10f, 9f), (normal.Seconds, MathF.Round(steady.Seconds, 3)));
        Assert.Equal(1, normal.CountdownPercent);
        Assert.Equal(0, new CountdownTimer(5).CountdownPercent);
    }

    [Fact]
    public void A_timer_may_end_others_and_start_itself_anew_when_it_runs_out()
    {
        var others = Enumerable.Range(0, 5).Select(_ => new CountdownTimer(1)).ToList();
        var last = new CountdownTimer(0.2f);
        others.ForEach(timer => timer.Start());
        last.OnCountdownComplete += () =>
        {
            others.ForEach(timer => timer.Destroy());
            last.Restart();
        };
        last.Start();
        host.Run(0.3);
        Assert.Equal(TimerState.Started, last.State);
        Assert.Single(TimerService.Instance.AllTimers);
        last.Destroy();
        Assert.Equal(0, host.Scheduler.Count);
    }

    [Fact]
    public void A_new_timer_takes_the_place_of_one_with_its_id()
    {
        _ = new CountdownTimer("hunt", 5);
        var second = new CountdownTimer("hunt", 9);
        Assert.Same(second, TimerService.Instance.FindTimerById("hunt"));
        Assert.Single(TimerService.Instance.AllTimers);
    }
}
