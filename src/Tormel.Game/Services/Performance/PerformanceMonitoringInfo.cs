namespace Tormel.Game.Services.Performance;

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
}
