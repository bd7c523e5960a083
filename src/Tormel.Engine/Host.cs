using Tormel.Engine.Assets;
using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;
using Tormel.Engine.Sound;
using Tormel.Engine.Storage;
using Tormel.Engine.Time;

namespace Tormel.Engine;

/// <summary>What the outside hands in: each has a quiet stand-in for tests.</summary>
public sealed class HostSettings
{
    public required IStore Store { get; init; }

    /// <summary>The folder of `content/`: tuning, levels, texts, sounds, models, themes.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>JSON with values that replace those of `content/tuning`: the player's own file.</summary>
    public string? RemoteValues { get; init; }

    /// <summary>Where the player finds the log.</summary>
    public string? LogFile { get; init; }
    public DateTime UtcNow { get; init; } = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>Where the player is.</summary>
    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Utc;

    /// <summary>What the player speaks, by its English name.</summary>
    public string Language { get; init; } = "English";
    public ISoundOutput Sound { get; init; } = new SilentSoundOutput();
    public IVibration Vibration { get; init; } = new NoVibration();
    public IDesktop Desktop { get; init; } = new NoDesktop();

    /// <summary>The game runs for who builds it, not for a player.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>The country of the player's system, such as "FR"; empty when it names none.</summary>
    public string Country { get; init; } = "";
    public Action<Exception> OnError { get; init; } = error => Console.Error.WriteLine(error);
}

/// <summary>
/// One running game without its window. <see cref="Step"/> advances everything: clock, input, scheduler, game
/// systems, behaviours, tweens and layout. Drawing only looks.
/// </summary>
public sealed class Host : IDisposable
{
    public const double StepSeconds = 1 / 60.0;

    static Host? current;

    /// <summary>The game that is running.</summary>
    public static Host Current =>
        current ?? throw new InvalidOperationException("No game is running: create a Host first.");

    public HostSettings Settings { get; }
    public Clock Clock { get; }
    public MainThread MainThread { get; } = new();
    public Scheduler Scheduler { get; }
    public SceneTree Scene { get; }
    public Animator Animator { get; }
    public Pointer Pointer { get; } = new();
    public Keyboard Keyboard { get; } = new();
    public Screen Screen { get; } = new();
    public UserInterface Interface { get; }
    public IStore Store => Settings.Store;
    public Content Content { get; }

    /// <summary>Ends when the host is disposed of.</summary>
    public Scope Scope { get; }

    /// <summary>The game's own frame: its systems run here, after input and before behaviours.</summary>
    public event Action? Updated;

    /// <summary>The window has shown a picture, so many seconds after the one before.</summary>
    public event Action<double>? PictureShown;

    public void TellPictureShown(double seconds) => PictureShown?.Invoke(seconds);

    public Host(HostSettings settings)
    {
        current?.Dispose();
        current = this;
        Settings = settings;
        Clock = new Clock(settings.UtcNow, settings.Zone);
        Scheduler = new Scheduler(Clock);
        Animator = new Animator(Clock);
        Scene = new SceneTree(settings.OnError);
        Content = new Content(settings.ContentFolder);
        Scope = new Scope("host", this);
        Interface = new UserInterface(Screen, Scene, Content, Pointer, Keyboard);
        SynchronizationContext.SetSynchronizationContext(MainThread);
    }

    /// <summary>One step of the game. The only place that catches errors: it reports them and goes on.</summary>
    public void Step(double seconds = StepSeconds)
    {
        // Whoever calls may bring a context of its own, and what the game waits for would go on there.
        if (SynchronizationContext.Current != MainThread)
            SynchronizationContext.SetSynchronizationContext(MainThread);
        MainThread.Follow();
        Clock.Advance(seconds);
        Pointer.Step();
        Keyboard.Step();
        Interface.Step(Settings.OnError);
        MainThread.Turn(Settings.OnError);
        Scheduler.Step(Settings.OnError);
        foreach (var update in Delegate.EnumerateInvocationList(Updated))
        {
            try
            {
                update();
            }
            catch (Exception error)
            {
                Settings.OnError(error);
            }
        }
        Scene.Update();
        Animator.Step(late: false);
        Scene.LateUpdate();
        Animator.Step(late: true);
        Interface.Settle(Settings.OnError);
    }

    /// <summary>Steps through a stretch of time, as a test or the headless run does.</summary>
    public void Run(double seconds)
    {
        for (var left = (int)Math.Round(seconds / StepSeconds); left > 0; left--)
            Step();
    }

    public void Dispose()
    {
        if (Scope.IsEnded)
            return;
        Scope.End();
        foreach (var root in Scene.Roots.ToArray())
            root.Destroy();
        Statics.ResetAll();
        if (current == this)
            current = null;
        if (SynchronizationContext.Current == MainThread)
            SynchronizationContext.SetSynchronizationContext(null);
    }
}
