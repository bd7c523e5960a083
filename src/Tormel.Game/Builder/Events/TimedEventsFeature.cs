using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stage;
using Tormel.Game.Builder.Stamina;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Events;

/// <summary>
/// Boards that are open for a few days. After one ends, the next is announced; what was missed in between is left out.
/// </summary>
sealed class TimedEventsFeature : Feature
{
    const string SavedKey = "TimedEvent";

    static readonly Saved<int> savedPoints = new("PlayerEventPoints", 0);
    static readonly Saved<int> savedIndex = new("LastTimedEventIndex", 0);

    /// <summary>Of the prizes of an event that has ended: what the player hasn't been told yet.</summary>
    static readonly Saved<int> percentReached = new("TimedEvent.PercentReached", 0);

    readonly Contexts contexts;
    readonly BrisquellContext builder;

    public TimedEventsFeature(Contexts contexts)
    {
        this.contexts = contexts;
        builder = contexts.brisquell;
        Add(new AtStart(Restore));
        Add(builder.On(BrisquellMatcher.PlayerLevel.Added(), _ => BeginFirst()));
        Add(new ExpireTimedEventSystem(this));
        Add(builder.On(BrisquellMatcher.PlayerEventPoints.Added(), _ => Reward()));
        Add(builder.On(BrisquellMatcher.TimedEvent.Added(), _ => Save()));
    }

    void Restore()
    {
        builder.ReplacePlayerEventPoints(savedPoints.Value);
        builder.ReplaceLastTimedEventIndex(savedIndex.Value);
        if (
            SafeJson.Read<TimedEventSaveData>(SavedKey, out var saved)
            && TimedEventsService.Config?.GetIndexOf(saved.BoardSaveKey) is >= 0 and var index
            && saved.TriggerTime <= contexts.TotalSeconds + DailyUses.MostDaysAhead * 86400
        )
            Run(index, saved.TriggerTime, saved.PointsClaimed);
        AddButtons();
        BoardOpeners.Add(20, static () => percentReached.Exists, TellOfEnd);
    }

    void Save()
    {
        var running = builder.timedEvent;
        SafeJson.Write(
            SavedKey,
            new TimedEventSaveData(running.Value, running.TriggerTime, running.PointsClaimed)
        );
        savedIndex.Value = builder.lastTimedEventIndex.Value;
    }

    void Run(int index, long announced, int claimed = 0)
    {
        var next = TimedEventsService.Config!.GetTimedEvent(index)!;
        var opens = announced + next.Delay;
        builder.ReplaceLastTimedEventIndex(index);
        builder.ReplaceTimedEvent(
            next.Board.SaveKey,
            announced,
            opens,
            opens + next.Duration,
            claimed
        );
    }

    void BeginFirst()
    {
        if (
            builder.playerLevel.Value >= Configs.BrisquellEvents.TimedEventsUnlockLevel
            && Configs.BrisquellEvents.TimedEventsEnabled
            && !builder.hasTimedEvent
            && TimedEventsService.Config is { Events.Count: > 0 }
        )
            Announce(0);
    }

    /// <summary>Its board is as if nobody had ever played on it.</summary>
    internal void Announce(int index)
    {
        TimedEventsService.Config!.GetTimedEvent(index)!.Board.Forget();
        builder.ReplacePlayerEventPoints(0);
        Run(index, contexts.TotalSeconds);
    }

    /// <summary>Every prize that the points reach is paid once.</summary>
    void Reward()
    {
        var points = builder.playerEventPoints.Value;
        savedPoints.Value = points;
        if (
            TimedEventsService.Running(contexts) is not { } config
            || builder.timedEvent is not { PointsClaimed: var claimed } running
            || claimed >= points
        )
            return;
        for (var i = 0; i < config.Rewards.Count; i++)
        {
            var reward = config.Rewards[i];
            if (reward.Points <= claimed || reward.Points > points)
                continue;
            builder.ReceiveCurrency(reward.Type, "event_reward", running.Value, reward.IntAmount);
            var popup = builder.Open<TimedEventsRewardPopup>();
            popup.AddVisualAsset($"{i}");
            popup.linkedGameEntity.Value.isGameUiIgnoreModal = true;
        }
        builder.ReplaceTimedEvent(
            running.Value,
            running.TriggerTime,
            running.StartTime,
            running.EndTime,
            points
        );
    }

    void End()
    {
        var ended = TimedEventsService.Running(contexts);
        var claimed = builder.timedEvent.PointsClaimed;
        if (TimedEventsService.IsOnEventBoard(contexts))
        {
            // What stands on the board isn't saved any more.
            BoardGenerator.DestroyCurrentBoard(contexts);
            builder.RemoveLoadedBoard();
        }
        // They are there, or on their way.
        if (builder.selectedBoard.Type == BoardType.Event)
            TimedEventsService.GoToWorld(contexts);
        // Whoever never went there has nothing to hear about it.
        var wasThere =
            ended != null && (claimed > 0 || Host.Current.Store.Has(ended.Board.SaveKey));
        ended?.Board.Forget();
        var next = builder.lastTimedEventIndex.Value + 1;
        Announce(next % TimedEventsService.Config!.Events.Count);
        // What was bought beyond a full tank stays.
        var full = Configs.Brisquell.MaxStaminaAmount;
        if (!builder.CanAfford(BrisquellCurrencyType.Stamina, full))
            builder.SetCurrency(BrisquellCurrencyType.Stamina, full);
        ModalService.Instance.CloseModal<StaminaRefillPopup>();
        ModalService.Instance.CloseModal<TimedEventsProgressPopup>();
        if (wasThere)
            percentReached.Value = ended!.PercentReached(claimed);
        else
            // The popup names the last event: what ended before it is no news any more.
            percentReached.Delete();
    }

    void TellOfEnd()
    {
        builder.Open<TimedEventsRecapPopup>().AddVisualAsset($"{percentReached.Value}");
        percentReached.Delete();
    }

    void AddButtons()
    {
        HudButtons.Add(
            0,
            new("back", Localization.KeyBuilderEventBack, () =>
                TimedEventsService.GoToWorld(contexts)
            )
            {
                IsVisible = () => TimedEventsService.IsOnEventBoard(contexts),
            }
        );
        HudButtons.Add(
            30,
            new("fireworks", Localization.KeyBuilderEvent, OpenProgress)
            {
                IsVisible = () => TimedEventsService.IsThere(contexts),
                // Open, and nobody has been there.
                HasNews = () =>
                    TimedEventsService.IsOpen(contexts)
                    && !Host.Current.Store.Has(builder.timedEvent.Value),
                Status = () => TimeText.Countdown(TimedEventsService.TimeLeft(contexts)),
            }
        );
    }

    void OpenProgress() =>
        builder.Open<TimedEventsProgressPopup>().AddVisualAsset(builder.timedEvent.Value);

    sealed class ExpireTimedEventSystem(TimedEventsFeature events) : IExecuteSystem
    {
        public void Execute()
        {
            if (
                events.builder is { hasLoadedBoard: true, hasTimedEvent: true } builder
                && events.contexts.TotalSeconds >= builder.timedEvent.EndTime
            )
                events.End();
        }
    }
}
