namespace Tormel.Game.Builder.Time;

/// <summary>Turns the clock once a second.</summary>
public sealed class TickCurrentTimeSystem(Contexts contexts)
    : IInitializeSystem,
        IExecuteSystem,
        ITearDownSystem
{
    static int ahead;

    double lastTick = Host.Current.Clock.UnscaledTime;

    static TickCurrentTimeSystem() => Statics.OnReset(static () => ahead = 0);

    /// <summary>Seconds since 1970.</summary>
    public static long CalculateTotalSeconds() =>
        new DateTimeOffset(Host.Current.Clock.UtcNow).ToUnixTimeSeconds() + ahead;

    /// <summary>For who builds the game: a minute passes.</summary>
    public static void AdvanceCheatTime() => ahead += 60;

    public void Initialize() => contexts.app.SetCurrentTime(CalculateTotalSeconds());

    public void Execute()
    {
        var now = Host.Current.Clock.UnscaledTime;
        if (lastTick > now - 1)
            return;
        lastTick = now;
        contexts.app.ReplaceCurrentTime(CalculateTotalSeconds());
    }

    public void TearDown() => contexts.app.RemoveCurrentTime();
}
