using Tormel.Game.Base.App;
using Tormel.Game.Base.Notifications;
using Tormel.Game.Base.Sessions;
using Tormel.Game.Base.Time;
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>
/// Counts each day on which the player comes, be it with a start of the game, back from a pause or by playing on past midnight,
/// and shows what the day brings as soon as a level is there.
/// </summary>
sealed class OfferDailyRewardSystem(Contexts contexts)
    : IInitializeSystem,
        IExecuteSystem,
        ITearDownSystem
{
    SessionsService? sessions;
    Opener? reward;
    DateTime today;
    bool isDue;

    static Clock Clock => Host.Current.Clock;

    /// <summary>Who came back while the reward was open may have taken it since.</summary>
    bool CanOpen => isDue && !DailyRewardsService.HasTakenAll(DailyRewardsService.Streak);

    public void Initialize()
    {
        sessions = CorvaneService.Instance.SessionsService;
        if (Configs.DailyRewards.MinLevel < 0 || sessions == null)
            return;
        // Earlier versions counted days in UTC: the player's own day of the last visit has had its reward.
        if (!DailyRewardsSaves.LastDay.Exists)
            DailyRewardsSaves.LastDay.Value = Clock.ToLocal(sessions.LastSessionStartTime).Date;
        reward = LevelOpeners.Add(order: 22, canOpen: () => CanOpen, Open);
        Come();
        sessions.OnSessionStart += ComeBack;
        NotificationService.Instance.LocalNotificationDelivered += KeepWord;
    }

    /// <summary>
    /// At midnight nobody is interrupted: the reward comes with the next level. While one still waits, the player isn't there,
    /// and the nights bring no more.
    /// </summary>
    public void Execute()
    {
        if (
            reward != null
            && Clock.Today != today
            && !CanOpen
            && !ModalService.Instance.HasPopup<DailyRewardsPopup>()
        )
            LookAtDate();
    }

    public void TearDown()
    {
        sessions?.OnSessionStart -= ComeBack;
        NotificationService.Instance.LocalNotificationDelivered -= KeepWord;
    }

    void LookAtDate()
    {
        var config = Configs.DailyRewards;
        today = Clock.Today;
        var day = today.AddDays(config.ForceTomorrow ? 1 : 0);
        var lastDay = DailyRewardsSaves.LastDay.Value;
        if (day > lastDay)
            DailyRewardsService.CountDay();
        // Nobody waits for a day that a wrong clock has counted.
        if (day > lastDay || lastDay > day.AddDays(DailyUses.MostDaysAhead))
            DailyRewardsSaves.LastDay.Value = day;
        isDue = DailyRewardsService.Streak > 0 && Unlocks.Reached(config.MinLevel + 1);
    }

    void Come()
    {
        LookAtDate();
        // Whoever is about to see it needn't read of it.
        if (CanOpen)
            AnnounceDailyRewardSystem.Cancel();
        else
            AnnounceDailyRewardSystem.AnnounceAnew();
    }

    /// <summary>Whoever comes back to a level needn't finish it first.</summary>
    void ComeBack()
    {
        Come();
        reward!.Ask();
    }

    /// <summary>Whoever reads that the reward is here finds it.</summary>
    void KeepWord(GameNotification note)
    {
        if (note.Id != AnnounceDailyRewardSystem.Id)
            return;
        Come();
        reward!.Promise();
    }

    void Open()
    {
        isDue = false;
        AnnounceDailyRewardSystem.Cancel();
        contexts.game.Open<DailyRewardsPopup>();
    }
}
