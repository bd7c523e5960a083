using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Sessions;

/// <summary>
/// Counts sessions and their length. A session begins with the start of the game, and whenever the player comes back
/// from a pause that the game didn't cause itself.
/// </summary>
public sealed class SessionsService
{
    readonly CorvaneService corvane;

    // Summed in double: after some days of play a float no longer moves by the length of one step.
    double totalLength;

    public event Action? OnSessionStart;
    public event Action<int>? TotalSessionsChanged;

    public DateTime SessionStartTime { get; private set; }

    /// <summary>Start of the session before this one; the earliest date there is when there was none.</summary>
    public DateTime LastSessionStartTime { get; private set; }
    public int TotalSessions { get; private set; }

    /// <summary>Seconds played in all sessions, pauses left out.</summary>
    public float TotalSessionLength => (float)totalLength;

    /// <summary>Seconds played in the first session.</summary>
    public float TotalSessionLengthFirstSession { get; private set; }

    public SessionsService(CorvaneService corvane)
    {
        this.corvane = corvane;
        SessionStartTime = SessionsSaves.LastSession.Value;
        TotalSessions = SessionsSaves.TotalSessions.Value;
        totalLength = Host.Current.Store.GetFloat(SessionsSaves.TotalLength);
        TotalSessionLengthFirstSession = Host.Current.Store.GetFloat(
            SessionsSaves.TotalLengthFirstSession
        );
        corvane.AppPausedService.PauseChanged += OnPauseChanged;
        StartSession();
    }

    public void Update()
    {
        totalLength += Host.Current.Clock.Delta;
        if (corvane.IsFirstSession)
            TotalSessionLengthFirstSession = TotalSessionLength;
    }

    public void Deinit()
    {
        corvane.AppPausedService.PauseChanged -= OnPauseChanged;
        RememberLength();
    }

    void StartSession()
    {
        LastSessionStartTime = SessionStartTime;
        SessionStartTime = SessionsSaves.LastSession.Value = Host.Current.Clock.UtcNow;
        TotalSessions = SessionsSaves.TotalSessions.Value = TotalSessions + 1;
        TotalSessionsChanged?.Invoke(TotalSessions);
        OnSessionStart?.Invoke();
    }

    void OnPauseChanged(bool isPaused)
    {
        var pauses = corvane.AppPausedService;
        if (isPaused || pauses.IsShowingAd || pauses.IsCheckingNotificationPermissions)
            return;
        corvane.IsFirstSession = false;
        StartSession();
    }

    /// <summary>It isn't worth a save of its own: it goes along with those of other things.</summary>
    public void RememberLength()
    {
        var store = Host.Current.Store;
        store.SetFloat(SessionsSaves.TotalLength, TotalSessionLength, setDirty: false);
        store.SetFloat(
            SessionsSaves.TotalLengthFirstSession,
            TotalSessionLengthFirstSession,
            setDirty: false
        );
    }
}
