using Tormel.Engine;
using Tormel.Engine.Sound;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;
using EngineLog = Tormel.Engine.Log;

namespace Tormel.Tests;

/// <summary>The whole game as a player meets it, which can be closed and opened again on the same saved game.</summary>
sealed class PlayedGame : IDisposable
{
    IStore store;
    readonly string? remoteValues;
    readonly string content;
    readonly ISoundOutput sound;
    readonly List<string> log = [];

    public TormelGame Game { get; private set; }
    public Player Player { get; private set; }
    public List<Exception> Errors { get; } = [];
    public IReadOnlyList<string> Log => log;
    public static GameContext World => Contexts.sharedInstance.game;

    /// <summary>The calendar at each start of the game.</summary>
    public DateTime StartsAt { get; set; } = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    /// <param name="remoteValues">JSON of tuning values that count instead of the usual ones.</param>
    /// <param name="content">The folder of the game's content, if it isn't the usual one.</param>
    public PlayedGame(
        IStore? store = null,
        string? remoteValues = null,
        string? content = null,
        DateTime? startsAt = null,
        TimeZoneInfo? zone = null,
        ISoundOutput? sound = null
    )
    {
        Zone = zone ?? Zone;
        this.sound = sound ?? new SilentSoundOutput();
        StartsAt = startsAt ?? StartsAt;
        this.content = content ?? GameHost.PlayedContent;
        this.store = store ?? new MemoryStore();
        this.remoteValues = remoteValues;
        EngineLog.Written += Note;
        (Game, Player) = Start();
    }

    /// <summary>A saved game of a player who has won so many levels and read what there is to read.</summary>
    public static MemoryStore At(int completedLevels)
    {
        var store = new MemoryStore();
        SetWon(store, completedLevels);
        SavedProgress.SetRead(store);
        return store;
    }

    public static void SetWon(MemoryStore store, int levels) => SavedProgress.SetWon(store, levels);

    public void Restart()
    {
        Game.Dispose();
        (Game, Player) = Start();
    }

    /// <summary>The power goes, and the game starts with what was saved until then.</summary>
    public void Crash() => StartFrom(((MemoryStore)store).AfterCrash());

    /// <summary>The same, but the power went right after this was saved.</summary>
    public void StartFrom(MemoryStore saved)
    {
        Game.Dispose();
        store = saved;
        (Game, Player) = Start();
    }

    /// <summary>What is saved from now on, after each step that saves something.</summary>
    public List<MemoryStore> NoteStates()
    {
        var states = new List<MemoryStore>();
        var current = (MemoryStore)store;
        var saves = current.Saves;
        Game.Host.Updated += () =>
        {
            if (current.Saves == saves)
                return;
            saves = current.Saves;
            states.Add(current.AfterCrash());
        };
        return states;
    }

    public void Step(int steps = 1)
    {
        for (var i = 0; i < steps; i++)
            Game.Step();
    }

    /// <summary>Clicks free blocks, faster than a hand could, until so many are left.</summary>
    public void ClearUntil(int left)
    {
        while (Left > left)
        {
            ClickFreeBlock();
            Step(2);
        }
    }

    public static int Left => World.GetGroup(BlockService.BlockMatcher).Count;

    /// <summary>What only a tap collects comes last. Does nothing in a moment in which all blocks wait for something.</summary>
    public static void ClickFreeBlock()
    {
        var blocks = World.GetGroup(BlockService.BlockMatcher);
        var block = blocks.FirstOrDefault(BlockService.CanLeave)
            ?? blocks.FirstOrDefault(static block =>
                !block.hasMove && BlockService.IsWorthATap(block)
            );
        block?.isClickedBlock = true;
    }

    public void Dispose()
    {
        Game.Dispose();
        EngineLog.Written -= Note;
    }

    (TormelGame, Player) Start()
    {
        var game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = content,
                RemoteValues = remoteValues,
                UtcNow = StartsAt,
                Zone = Zone,
                Sound = sound,
                OnError = Errors.Add,
            }
        );
        return (game, new Player(game));
    }

    void Note(LogLevel level, string line) => log.Add(line);
}
