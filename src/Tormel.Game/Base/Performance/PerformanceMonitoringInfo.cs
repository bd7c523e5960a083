namespace Tormel.Game.Base.Performance;

/// <summary>Counts frames and seconds at one place of the game.</summary>
public sealed class PerformanceMonitoringInfo
{
    string location = "";
    string details = "";

    public int AccumulatedFramesCount { get; private set; }
    public float AccumulatedTime { get; private set; }
    public string CurrentLocation => details.Length > 0 ? $"{location}_{details}" : location;

    public void AddFrameTime(float seconds)
    {
        AccumulatedFramesCount++;
        AccumulatedTime += seconds;
    }

    public float GetAverageFps() =>
        AccumulatedFramesCount == 0 ? 0 : AccumulatedFramesCount / AccumulatedTime;

    public void ClearAverageFps() => (AccumulatedFramesCount, AccumulatedTime) = (0, 0);

    public void SetLocationDetails(string details) => this.details = details;

    /// <param name="sendLastLocationFps">Tells first how smoothly the old place ran, if it was seen long enough.</param>
    public void SetNewLocation(string newLocation, bool sendLastLocationFps)
    {
        if (
            sendLastLocationFps
            && location.Length > 0
            && AccumulatedTime > Configs.PerformanceMonitoring.AverageFpsMinSendIntervalSeconds
        )
            Tracking.Instance.TrackAverageFps();
        ClearAverageFps();
        location = newLocation;
    }
}
