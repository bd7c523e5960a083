using Tormel.Game.Base.App;
using Tormel.Game.Base.Notifications;
using Tormel.Game.Base.Sessions;
using Tormel.Game.Base.Time;
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>
/// Counts each day on which the player comes, be it with a start of the game or back from a pause, and shows what the day
/// brings as soon as a level is there.
/// </summary>
sealed class OfferDailyRewardSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    SessionsService? sessions;
    Opener? reward;
    bool isDue;

    public void Initialize()
    {
        sessions = CorvaneService.Instance.SessionsService;
        if (Configs.DailyRewards.MinLevel < 0 || sessions == null)
            return;
        if (!DailyRewardsSaves.LastDay.Exists)
            DailyRewardsSaves.LastDay.Value = sessions.LastSessionStartTime.Date;
        reward = LevelOpeners.Add(order: 20, canOpen: () => isDue, Open);
        LookAtDate();
        sessions.OnSessionStart += ComeBack;
    }

    public void TearDown() => sessions?.OnSessionStart -= ComeBack;

    void LookAtDate()
    {
        var config = Configs.DailyRewards;
        var today = sessions!.SessionStartTime.Date.AddDays(config.ForceTomorrow ? 1 : 0);
        var lastDay = DailyRewardsSaves.LastDay.Value;
        if (today > lastDay)
            DailyRewardsService.CountDay();
        // Nobody waits for a day that a wrong clock has counted.
        if (today > lastDay || lastDay > today.AddDays(DailyUses.MostDaysAhead))
            DailyRewardsSaves.LastDay.Value = today;
        isDue =
            DailyRewardsService.Streak > 0
            && !DailyRewardsService.HasTakenAll(DailyRewardsService.Streak)
            && Unlocks.Reached(config.MinLevel + 1);
        if (isDue)
            NotificationService.Instance.CancelNotification(AnnounceDailyRewardSystem.Id);
    }

    /// <summary>Whoever comes back to a level needn't finish it first.</summary>
    void ComeBack()
    {
        LookAtDate();
        reward?.Ask();
    }

    void Open()
    {
        isDue = false;
        contexts.game.Open<DailyRewardsPopup>();
    }
}
