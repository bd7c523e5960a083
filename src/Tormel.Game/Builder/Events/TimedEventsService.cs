using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Events;

/// <summary>The event that is announced or open now, and the way to its board and back.</summary>
static class TimedEventsService
{
    public static TimedEventsConfig? Config => Configs.BrisquellEvents.GetTimedEventsConfig();

    /// <summary>Nothing when none runs, or when designers have taken it out.</summary>
    public static TimedEventConfig? Running(Contexts contexts) =>
        contexts.brisquell.hasTimedEvent
            ? Config?.GetTimedEvent(contexts.brisquell.timedEvent.Value)
            : null;

    /// <summary>The one before.</summary>
    public static TimedEventConfig Last(Contexts contexts)
    {
        var events = Config!.Events;
        return events[
            (contexts.brisquell.lastTimedEventIndex.Value + events.Count - 1) % events.Count
        ];
    }

    /// <summary>The player sees it, whether it is announced or open.</summary>
    public static bool IsThere(Contexts contexts) =>
        Configs.BrisquellEvents.TimedEventsEnabled
        && contexts.brisquell is { hasLoadedBoard: true, hasTimedEvent: true } builder
        && builder.playerLevel.Value >= Configs.BrisquellEvents.TimedEventsUnlockLevel
        && builder.timedEvent.TriggerTime <= contexts.TotalSeconds
        && contexts.TotalSeconds < builder.timedEvent.EndTime;

    public static bool IsOpen(Contexts contexts) =>
        IsThere(contexts) && contexts.brisquell.timedEvent.StartTime <= contexts.TotalSeconds;

    /// <summary>Until it opens, or until it ends.</summary>
    public static TimeSpan TimeLeft(Contexts contexts)
    {
        var running = contexts.brisquell.timedEvent;
        return TimeSpan.FromSeconds(
            (IsOpen(contexts) ? running.EndTime : running.StartTime) - contexts.TotalSeconds
        );
    }

    public static bool IsOnEventBoard(Contexts contexts) =>
        contexts.brisquell is { hasLoadedBoard: true, loadedBoard.IsEvent: true };

    public static void GoToEvent(Contexts contexts)
    {
        if (IsOpen(contexts))
            Go(contexts, contexts.brisquell.timedEvent.Value, BoardType.Event);
    }

    /// <summary>To the board that the player has left.</summary>
    public static void GoToWorld(Contexts contexts) =>
        Go(
            contexts,
            Configs
                .BrisquellWorld.GetWorld(contexts.brisquell.selectedWorld.Value)!
                .Sequence.GetAtIndexClamped(BoardService.LastBoardIndex.Value)!
                .SaveKey,
            BoardType.World
        );

    static void Go(Contexts contexts, string board, BoardType type)
    {
        contexts.brisquell.ReplaceSelectedBoard(board, type);
        BoardService.LoadSelectedBoardWithClouds(contexts.brisquell);
    }
}
