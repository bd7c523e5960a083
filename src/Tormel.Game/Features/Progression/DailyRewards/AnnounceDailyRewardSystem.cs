using Tormel.Game.Base.Notifications;

namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>Whoever has taken a reward is told of the next one in the morning.</summary>
sealed class AnnounceDailyRewardSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.DailyRewardCollected.Added())
{
    public const int Id = 160;

    const int Hour = 8;

    protected override bool Filter(GameEntity entity) => entity.hasDailyRewardId;

    protected override void Execute(List<GameEntity> entities)
    {
        var now = Host.Current.Clock.UtcNow;
        var texts = Localization.Current;
        NotificationService.Instance.ScheduleNotification(
            NotificationService.Instance.CreateNotification(
                new NotificationDescription(
                    texts[Localization.KeyDailyRewardNotificationTitle],
                    texts[Localization.KeyDailyRewardNotificationDescription],
                    "daily_reward_ready"
                )
                {
                    Id = Id,
                    DeliveryTime = now
                        .Date.AddDays(1)
                        .AddHours(Hour)
                        .AddMinutes(now.Minute)
                        .AddSeconds(now.Second),
                }
            )
        );
    }
}
