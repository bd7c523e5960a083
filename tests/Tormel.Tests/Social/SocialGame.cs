/*
 * Runs a game host against a test's social backend, for tests that need a player who is logged in.
 * The constructor hooks the log, builds the host and puts the server's addresses and any further
 * values into the remote config; LogIn then starts the social client and waits for its answer.
 * Until steps the host between looks at a condition, and both Get methods wait through it. Dispose
 * has to follow, since the log hook and the synchronization context are shared beyond one game.
 */
using System.Text.Json;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Tuning;
using Tormel.Social;
using Client = Tormel.Social.Social;
using EngineLog = Tormel.Engine.Log;

namespace Tormel.Tests.Social;

/// <summary>A game whose player has set up the server of a test.</summary>
sealed class SocialGame : IDisposable
{
    public const string Secret = "a-secret-that-nobody-may-read";

    /// <summary>
    /// Read before the constructor's body runs, so this is the context from before the host was
    /// built.
    /// </summary>
    readonly SynchronizationContext? before = SynchronizationContext.Current;

    public SocialGame(SocialBackend? backend, IStore? store = null, string? values = null)
    {
        // Hooked before the host exists, so that lines written while it is being built are kept
        // too.
        EngineLog.Written += Note;
        Host = new Host(
            new()
            {
                Store = store ?? new MemoryStore(),
                ContentFolder = GameHost.Content,
                OnError = Errors.Add,
            }
        );
        if (backend != null)
            Set(
                JsonSerializer.Serialize(
                    new
                    {
                        // As some people write it.
                        SocialServer_ProductionHost = backend.Http + "/",
                        SocialServer_ProductionChatHost = backend.Chat,
                        SocialServer_GameId = "tormel",
                        SocialServer_Secret = Secret,
                    }
                )
            );
        Set(values ?? "{}");
    }

    public Host Host { get; }
    public List<Exception> Errors { get; } = [];
    public List<(LogLevel Level, string Text)> Log { get; } = [];

    public static void Set(string values)
    {
        RemoteConfig.GetInstance().Add("test", values);
        ConfigCatalog.Instance.UpdateRemoteConfigs();
    }

    /// <summary>The player is known to the server as "me".</summary>
    public SocialGame LogIn()
    {
        string? result = null;
        Client.Instance.OnInitializeCallback = () => result = "in";
        Client.Instance.OnInitializeFailedCallback = error => result = error;
        Client.Instance.Init(new SocialConfig(KestruneEnvironment.Production));
        Until(() => result != null);
        if (result != "in")
            throw new InvalidOperationException(result);
        return this;
    }

    /// <summary>Connections take real time. The game's own clock hardly moves meanwhile.</summary>
    public void Until(Func<bool> condition, double seconds = 20)
    {
        // Counted in looks, since a busy machine may stand still for longer than that.
        for (var left = seconds * 1000; !condition(); left--)
        {
            if (left < 0)
                throw new TimeoutException(
                    $"It didn't come. Last in the log: {Log.LastOrDefault().Text}"
                );
            // The default of 20 seconds allows about 20 * 1000 = 20000 looks, which together move
            // the game's clock by only 20000 * 0.0001 = 2 seconds.
            Host.Step(0.0001);
            Thread.Sleep(1);
        }
    }

    public T Get<T>(Task<T> task)
    {
        Until(() => task.IsCompleted);
        // The task is complete here, so this doesn't block, and a failure comes out as the task's
        // own exception instead of an AggregateException.
        return task.GetAwaiter().GetResult();
    }

    public void Get(Task task)
    {
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        Host.Dispose();
        EngineLog.Written -= Note;
        SynchronizationContext.SetSynchronizationContext(before);
    }

    void Note(LogLevel level, string text)
    {
        lock (Log)
            Log.Add((level, text));
    }
}
