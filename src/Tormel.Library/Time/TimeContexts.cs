namespace Tormel.Library.Time;

public interface ITimeSource
{
    /// <summary>Since the start, to the nearest millisecond.</summary>
    TimeSpan Time { get; }
}

public interface ITimeContext : ITimeSource
{
    float TimeScale { get; set; }

    /// <summary>Seconds of the present step.</summary>
    float DeltaTime { get; }
}

/// <summary>The game's time, which can be slowed down and stopped.</summary>
public sealed class ScaledStageTimeContext : ITimeContext
{
    public static readonly ScaledStageTimeContext Instance = new();

    ScaledStageTimeContext() { }

    public TimeSpan Time => Maths.TimeSpans.FromSeconds(Host.Current.Clock.Time);

    public float TimeScale
    {
        get => Host.Current.Clock.TimeScale;
        set => Host.Current.Clock.TimeScale = value;
    }

    public float DeltaTime => Host.Current.Clock.Delta;
}

/// <summary>The player's time: nothing stops it.</summary>
public sealed class UnscaledStageTimeContext : ITimeContext
{
    public static readonly UnscaledStageTimeContext Instance = new();

    UnscaledStageTimeContext() { }

    public TimeSpan Time => Maths.TimeSpans.FromSeconds(Host.Current.Clock.UnscaledTime);

    public float TimeScale
    {
        get => 1;
        set { }
    }

    public float DeltaTime => Host.Current.Clock.UnscaledDelta;
}
