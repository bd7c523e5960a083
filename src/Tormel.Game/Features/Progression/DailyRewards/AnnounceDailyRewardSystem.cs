using Tormel.Game.Base.Notifications;

namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>Whoever has taken a reward is told of the next one in the morning.</summary>
sealed class AnnounceDailyRewardSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.DailyRewardCollected.Added())
{
    public const int Id = 160;

    const int Hour = 8;

    protected override bool Filter(GameEntity entity) => entity.hasDailyRewardId;

    protected override void Execute(List<GameEntity> entities) => Announce();

    /// <summary>A traveller is told in the morning there: before that day there is no reward.</summary>
    public static void AnnounceAnew()
    {
        if (NotificationService.Instance.IsEventScheduled(Id))
            Announce();
    }

    public static void Cancel() => NotificationService.Instance.CancelNotification(Id);

    static void Announce()
    {
        var clock = Host.Current.Clock;
        var now = clock.Now;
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
                    DeliveryTime = clock.ToUtc(
                        DailyRewardsSaves
                            .LastDay.Value.AddDays(1)
                            .AddHours(Hour)
                            .AddMinutes(now.Minute)
                            .AddSeconds(now.Second)
                    ),
                }
            )
        );
    }
}
