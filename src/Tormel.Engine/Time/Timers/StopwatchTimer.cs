namespace Tormel.Engine.Time.Timers;

/// <summary>Counts up from 0 at each start.</summary>
public sealed class StopwatchTimer(string? id = null) : Timer(id)
{
    protected override void PrepareStart() => Seconds = 0;

    protected override void Tick(float delta)
    {
        Seconds += delta;
        RaiseTicked();
    }
}
