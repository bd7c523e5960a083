using Tormel.Game.App;
using Tormel.Game.Levels.Openers;
using Tormel.Game.Services.Notifications;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Progression.DailyRewards;

/// <summary>Counts the day at the start of the game, and shows what it brings as soon as a level is there.</summary>
sealed class OfferDailyRewardSystem(Contexts contexts) : IInitializeSystem
{
    bool isDue;

    public void Initialize()
    {
        var config = Configs.DailyRewards;
        if (config.MinLevel < 0 || CorvaneService.Instance.SessionsService is not { } sessions)
            return;
        var today = sessions.SessionStartTime.Date.AddDays(config.ForceTomorrow ? 1 : 0);
        if (today > sessions.LastSessionStartTime.Date)
            DailyRewardsService.CountDay();
        isDue =
            DailyRewardsService.Streak > 0
            && !DailyRewardsService.HasTakenAll(DailyRewardsService.Streak)
            && LevelService.CompletedLevels >= config.MinLevel;
        if (isDue)
            NotificationService.Instance.CancelNotification(AnnounceDailyRewardSystem.Id);
        LevelOpeners.Add(order: 20, canOpen: () => isDue, Open);
    }

    void Open()
    {
        isDue = false;
        contexts.game.Open<DailyRewardsPopup>();
    }
}
