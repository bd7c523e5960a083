using Tormel.Game.Base.Performance;

/// <summary>Frames and seconds spent at one place of the game.</summary>
[Unique]
public sealed class PerformanceMonitoringInfoComponent : IComponent
{
    public PerformanceMonitoringInfo Value;
}
