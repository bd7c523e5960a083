using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Events;

/// <summary>Boards that can be visited for a while, one after another and round again.</summary>
[Config("BrisquellEvents")]
public interface IBrisquellEventsConfig
{
    bool TimedEventsEnabled { get; }

    /// <summary>First level of the builder with events.</summary>
    int TimedEventsUnlockLevel { get; }

    /// <summary>Which of the rows below is in use, counted from 0.</summary>
    int TimedEventsVariant { get; }
    IReadOnlyList<TimedEventsConfig> TimedEvents { get; }

    TimedEventsConfig? GetTimedEventsConfig() => TimedEvents.GetAtIndexClamped(TimedEventsVariant);
}

public sealed record TimedEventsConfig(IReadOnlyList<TimedEventConfig> Events)
{
    /// <summary>After the last event comes the first.</summary>
    public TimedEventConfig? GetTimedEvent(int index) => Events.GetAtIndexWrapped(index);

    public TimedEventConfig? GetTimedEvent(string saveKey) =>
        Events.FirstOrDefault(entry => entry.Board.SaveKey == saveKey);

    /// <summary>-1 when no event has a board of that key.</summary>
    public int GetIndexOf(string saveKey) =>
        GetTimedEvent(saveKey) is { } found ? Events.ToList().IndexOf(found) : -1;
}

/// <param name="Delay">Seconds from its announcement to its opening.</param>
/// <param name="Duration">Seconds from there to its end.</param>
public sealed record TimedEventConfig(
    BoardMapData Board,
    string Name,
    string Description,
    long Delay,
    long Duration,
    IReadOnlyList<TimedEventRewardConfig> Rewards
)
{
    /// <summary>What stands under the last cloud of its board.</summary>
    public string Emblem => "builder/" + Board.BoardObjects[^1].ObjectId;

    /// <summary>The share of its prizes that these points bring, in percent.</summary>
    public int PercentReached(int points) =>
        (int)MathF.Round(Rewards.Count(prize => prize.Points <= points) * 100f / Rewards.Count);
}

/// <param name="Points">Points of the event that bring it.</param>
/// <param name="Amount">A whole number of any length.</param>
public sealed record TimedEventRewardConfig(int Points, BrisquellCurrencyType Type, string Amount)
{
    public BigInteger IntAmount => Amount.AsBigInt();

    public string IconIn(Contexts contexts) =>
        contexts.brisquell.GetCurrencyConfig(Type).Icon ?? "";
}
