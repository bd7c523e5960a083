using Tormel.Game.Base.Notifications;

namespace Tormel.Game.Features.Progression.ChallengeLives;

/// <summary>Lives for challenges. They grow back one by one, also while the game is closed.</summary>
public static class LifeService
{
    public const int LifeReadyNotificationId = 140;
    public const int AllLivesReadyNotificationId = 145;

    static readonly Saved<int> lives = new("Game.Life", 0);
    static readonly Saved<float> secondsLeft = new("Game.Life.LastKnownSeconds", 0);

    public static readonly Saved<DateTime> LastSeen = new("Game.Life.LastPlayDate", default);

    static GameContext Game => Contexts.sharedInstance.game;

    static int Max => Configs.Challenge.MaxLifeAmount;

    static float Recharge => Math.Max(1, Configs.Challenge.RechargeSeconds);

    public static bool IsOn => Configs.Challenge.LivesEnabled;

    public static int Lives => Game.hasLife ? Game.life.Value : 0;

    /// <summary>A challenge is begun. False, and nothing changes, when there is no life for it.</summary>
    public static bool TryUse()
    {
        if (IsOn && Lives < 1)
            return false;
        if (IsOn)
            Set(Lives - 1);
        return true;
    }

    public static void Add(int count) => Set(Lives + count);

    internal static void Load()
    {
        Game.ReplaceLife(lives.Value);
        if (Lives < Max)
            Game.ReplaceLifeTimer(secondsLeft.Exists ? secondsLeft.Value : Recharge);
    }

    /// <summary>Whole lives for the time away; of the rest the running one takes its share.</summary>
    internal static void Refill(TimeSpan away)
    {
        var grown = (int)Math.Min(away.TotalSeconds / Recharge, Max);
        if (Lives + grown >= Max)
        {
            Set(Math.Max(Lives, Max));
            return;
        }
        Set(Lives + grown);
        Tick((float)(away.TotalSeconds - grown * Recharge));
    }

    internal static void Tick(float seconds)
    {
        if (!Game.hasLifeTimer)
            return;
        var left = Game.lifeTimer.Value - seconds;
        if (left > 0)
            Game.ReplaceLifeTimer(left);
        else
        {
            Game.RemoveLifeTimer();
            Set(Lives + 1);
        }
    }

    internal static void Save() =>
        secondsLeft.Value = Game.hasLifeTimer ? Game.lifeTimer.Value : Recharge;

    static void Set(int count)
    {
        Game.ReplaceLife(count);
        lives.Value = count;
        if (count >= Max && Game.hasLifeTimer)
            Game.RemoveLifeTimer();
        else if (count < Max && !Game.hasLifeTimer)
            Game.ReplaceLifeTimer(Recharge);
        Save();
        Announce();
    }

    static void Announce()
    {
        NotificationService.Instance.CancelNotification(LifeReadyNotificationId);
        NotificationService.Instance.CancelNotification(AllLivesReadyNotificationId);
        if (Lives >= Max)
            return;
        Announce(
            AllLivesReadyNotificationId,
            "all_lives_ready",
            Localization.KeyLifeFullNotificationTitle,
            Localization.KeyLifeFullNotificationDescription,
            Recharge * (Max - Lives)
        );
        if (Lives + 1 < Max)
            Announce(
                LifeReadyNotificationId,
                "life_ready",
                Localization.KeyLifeRestoredNotificationTitle,
                Localization.KeyLifeRestoredNotificationDescription,
                Game.lifeTimer.Value
            );
    }

    static void Announce(int id, string name, string title, string text, float seconds)
    {
        var texts = Localization.Current;
        NotificationService.Instance.ScheduleNotification(
            NotificationService.Instance.CreateNotification(
                new NotificationDescription(texts[title], texts[text], name)
                {
                    Id = id,
                    DeliveryTime = Host.Current.Clock.UtcNow.AddSeconds(seconds),
                }
            )
        );
    }
}
