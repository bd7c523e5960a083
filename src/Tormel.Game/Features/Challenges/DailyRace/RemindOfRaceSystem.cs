/*
 * Keeps up to two notifications planned for a running race. When the player's milestone or the
 * race's status is set, Execute cancels all four ids and, if the race is activated, plans from the
 * current standing. Both times have a winning and a losing text, each with its own id, and Plan
 * picks between them by the lead foreseen for that time.
 */
using Tormel.Game.Base.Notifications;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>
/// While a race is on, the player is told in two hours and again two hours before its end how it stands. Each new milestone
/// plans both anew.
/// </summary>
sealed class RemindOfRaceSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.DailyRaceMilestone.Added(),
        GameMatcher.DailyRaceStatus.Added()
    ),
        IInitializeSystem
{
    /// <summary>
    /// The four ids must follow each other without a gap, as Execute counts from the first to the
    /// last to cancel them.
    /// </summary>
    const int ReengageWin = 1551;
    const int ReengageLose = 1552;
    const int TimerWin = 1553;
    const int TimerLose = 1554;

    static readonly TimeSpan ahead = TimeSpan.FromHours(2);
    static readonly TimeSpan soon = TimeSpan.FromMinutes(30);

    /// <summary>A race that goes on after a new start is no news: its reminders were saved.</summary>
    public void Initialize() => Clear();

    /// <summary>Rivals move by themselves, which is foreseen already.</summary>
    protected override bool Filter(GameEntity entity) =>
        entity.isDailyRaceSelf || entity.hasDailyRaceStatus;

    protected override void Execute(List<GameEntity> entities)
    {
        // This comes before the look at the status, so a race that is no longer on leaves no
        // reminder behind.
        for (var id = ReengageWin; id <= TimerLose; id++)
            NotificationService.Instance.CancelNotification(id);
        if (DailyRaceService.Status != DailyRaceStatus.Activated)
            return;
        var now = Host.Current.Clock.UtcNow;
        var last = DailyRaceService.End - ahead;
        // The first reminder must come more than half an hour before the last. With 5 hours to go,
        // they fall in 2 and 3 hours and both are planned; with 4.5 hours to go, 2 is not below 2
        // and only the last one is.
        if (now + ahead < last - soon)
            Plan(now + ahead, isLast: false);
        // With 2.5 hours or less to go, neither is planned.
        if (now + soon < last)
            Plan(last, isLast: true);
    }

    static void Plan(DateTime time, bool isLast)
    {
        var leader = DailyRaceService.GetLeader(time);
        // The leader's milestone is the one foreseen for the given time, the player's is that of
        // now. A leader at 7 and a player at 5 give a lead of 2 and a losing text; 0 or less gives
        // a winning one.
        var lead =
            DailyRaceService.GetMilestone(leader, time)
            - DailyRaceService.Player.dailyRaceMilestone.Value;
        var (texts, name) = (Localization.Current, leader.dailyRacePlayerName.Value);
        var (id, about, title, body) = (isLast, lead > 0) switch
        {
            (false, true) => (
                ReengageLose,
                "daily_race_reeng_lose",
                texts.DailyRaceNotificationAheadTitle,
                texts.DailyRaceNotificationAheadDesc(
                    $"{lead}",
                    DailyRaceService.NameOfMilestones($"{lead}")
                )
            ),
            (true, true) => (
                TimerLose,
                "daily_race_timer_lose",
                texts.DailyRaceNotificationLeftTitle(name),
                texts.DailyRaceNotificationLeftDesc
            ),
            _ => (
                isLast ? TimerWin : ReengageWin,
                isLast ? "daily_race_timer_win" : "daily_race_reeng_win",
                texts.DailyRaceNotificationNumberOneTitle,
                texts.DailyRaceNotificationNumberOneDesc(
                    name,
                    $"{DailyRaceService.GetGoalLevels()}",
                    DailyRaceService.NameOfMilestones($"{DailyRaceService.GetGoalLevels()}")
                )
            ),
        };
        NotificationService.Instance.ScheduleNotification(
            NotificationService.Instance.CreateNotification(
                new NotificationDescription(title, body, about)
                {
                    Id = id,
                    DeliveryTime = time,
                    End = DailyRaceService.End,
                }
            )
        );
    }
}
