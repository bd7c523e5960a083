using Tormel.Game.Base.Sessions;

namespace Tormel.Game.Base.App;

/// <summary>
/// The hub of the running game: turns the host's steps into <see cref="Updated"/>, keeps the saved game in step
/// with them, and says when the game ends.
/// </summary>
public sealed class CorvaneService : Singleton<CorvaneService>
{
    float loadingProgress;

    /// <summary>The loading bar moved.</summary>
    public event Action<float>? LoadingProgressed;

    /// <summary>Once in each step that isn't paused.</summary>
    public event Action? Updated;

    /// <summary>
    /// Something has begun that must be saved as a whole, such as the end of a level: saving waits until it is done. Pauses
    /// and the end of the game save whatever there is.
    /// </summary>
    public Func<bool> IsHalfDone { get; set; } = static () => false;

    /// <summary>Something is about to be saved: what isn't worth a save of its own can go along with it.</summary>
    public event Action? Saving;

    /// <summary>The game ends; what the listeners write is still saved.</summary>
    public event Action? Deinited;

    public AppPausedService AppPausedService { get; } = new();

    /// <summary>Nothing until start-up has come that far.</summary>
    public SessionsService? SessionsService { get; set; }

    /// <summary>First start of the game on this machine, in UTC.</summary>
    public DateTime AppInstall { get; set; }

    /// <summary>True from the first start until the player comes back from a pause.</summary>
    public bool IsFirstSession { get; set; }

    /// <summary>The player had everything deleted: the game ends, and the next one finds nothing saved.</summary>
    public bool StartsOver { get; private set; }

    public bool IsLeaving { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float LoadingProgress
    {
        get => loadingProgress;
        set
        {
            if (loadingProgress == value)
                return;
            loadingProgress = value;
            LoadingProgressed?.Invoke(value);
        }
    }

    public void Update()
    {
        if (AppPausedService.IsPaused)
            return;
        SessionsService?.Update();
        try
        {
            Updated?.Invoke();
        }
        finally
        {
            if (!IsHalfDone())
                SaveIfDirty();
        }
    }

    public void Deinit()
    {
        SessionsService?.Deinit();
        try
        {
            Deinited?.Invoke();
        }
        finally
        {
            // Whatever ends writes its last words; they go too.
            if (StartsOver)
                Host.Current.Store.DeleteAll();
            Host.Current.Store.Save();
        }
    }

    public void StartOver() => StartsOver = true;

    /// <summary>The player leaves the game, as by closing its window.</summary>
    public void Leave() => IsLeaving = true;

    /// <summary>Many changes in a step lead to one file.</summary>
    public static void SaveIfDirty()
    {
        if (!Host.Current.Store.IsDirty)
            return;
        Instance.SessionsService?.RememberLength();
        Instance.Saving?.Invoke();
        Host.Current.Store.Save();
    }
}
