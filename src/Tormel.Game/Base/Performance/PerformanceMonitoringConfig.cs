namespace Tormel.Game.Base.Performance;

[Config("PerformanceMonitoring", IsPreset = true)]
public interface IPerformanceMonitoringConfig
{
    /// <summary>Seconds of play after which the average frame rate is noted.</summary>
    int AverageFpsAutoSendIntervalSeconds { get; }

    /// <summary>Seconds that a screen must have been seen to be noted when it is left.</summary>
    int AverageFpsMinSendIntervalSeconds { get; }

    /// <summary>A longer frame counts as a hitch.</summary>
    int FrameSpikeThresholdMilliseconds { get; }
}
