/*
 * Measures frames between Initialize and TearDown. Initialize sets the counter before it
 * subscribes, since Count reads it. Count leaves out pauses, ads and loading, reports long frames
 * as spikes and adds up the others until an average is due.
 */
using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Performance;

/// <summary>Hears of every picture that the window shows. Hitches stay out of the average.</summary>
sealed class PerformanceMonitoringTrackFpsSystem(Contexts contexts)
    : IInitializeSystem,
        ITearDownSystem
{
    public void Initialize()
    {
        contexts.game.ReplacePerformanceMonitoringInfo(new PerformanceMonitoringInfo());
        Host.Current.PictureShown += Count;
    }

    public void TearDown() => Host.Current.PictureShown -= Count;

    void Count(double seconds)
    {
        var paused = CorvaneService.Instance.AppPausedService;
        if (paused.IsPaused || paused.IsShowingAd || contexts.app.isAsyncLoading)
            return;
        var config = Configs.PerformanceMonitoring;
        // With a threshold of 100, a frame of 0.12 s gives 120 and is a spike.
        if (seconds * 1000 > config.FrameSpikeThresholdMilliseconds)
        {
            Tracking.Instance.TrackFrameSpike(Math.Round(seconds * 1000, 1));
            return;
        }
        var info = contexts.game.performanceMonitoringInfo.Value;
        info.AddFrameTime((float)seconds);
        // TrackAverageFps empties the counter, so the next interval starts from zero.
        if (info.AccumulatedTime > config.AverageFpsAutoSendIntervalSeconds)
            Tracking.Instance.TrackAverageFps();
    }
}
