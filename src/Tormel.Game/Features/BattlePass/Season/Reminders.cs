/*
 * Plans a season's notifications when it becomes active and withdraws those that have lost their
 * purpose. Activation leads to Schedule, which plans the notes only on the first activation but
 * checks on each one whether some are to be cancelled. A new level leads to CancelWhenFull. Both
 * dates must be on the entity before it becomes active, since they are read here.
 */
using Tormel.Game.Base.Notifications;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>Reminds the player of a season that has begun, at the times that its rules name.</summary>
sealed class Reminders : Feature
{
    static DateTime Now => Host.Current.Clock.UtcNow;

    public Reminders(Contexts contexts)
    {
        var passes = contexts.battlePass;
        Add(
            passes.On(BattlePassMatcher.BattlePassActive.Added(), static active =>
                active.ForEach(Schedule)
            )
        );
        Add(
            passes.On(BattlePassMatcher.BattlePassLevel.Added(), static levelled =>
                levelled.ForEach(CancelWhenFull)
            )
        );
    }

    /// <summary>Who has come to the end misses nothing.</summary>
    static void CancelWhenFull(BattlePassEntity pass)
    {
        // Loading a season adds its level too, so seasons that aren't on can also come by here;
        // their notes are left alone.
        if (!pass.isBattlePassActive || !pass.IsFull)
            return;
        foreach (var note in pass.battlePassConfig.Value.NotificationsList)
            NotificationService.Instance.CancelNotification(note.Id);
    }

    static void Schedule(BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        if (!config.NotificationsEnabled)
            return;
        if (pass.isBattlePassFirstActivation)
            foreach (var note in config.NotificationsList)
                if (config.LastChanceEnabled || !note.IsOfLastChance)
                    Schedule(note, pass);
        // Who has come back needs no reminder to do so.
        var played = Now - DateTime.UnixEpoch.AddSeconds(pass.battlePassPlayerStartDate.Value);
        // With a limit of 24, a season begun 30 hours ago loses the note; a limit of 0 never
        // matches. This also runs on the first activation, where a shared timer can put the start
        // date far enough back to cancel a note just planned.
        foreach (var note in config.NotificationsList)
            if (
                note.CancelIfPlayerOpensAppInHours is > 0 and var hours
                && played.TotalHours > hours
            )
                NotificationService.Instance.CancelNotification(note.Id);
    }

    static void Schedule(SeasonNote note, BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        var end = DateTime.UnixEpoch.AddSeconds(pass.battlePassPlayerEndDate.Value);
        if (note.IsOfLastChance)
            end = end.AddSeconds(config.LastChanceDurationSeconds);
        // Notes "Easter" and TrackingId "Start" give "Easter.Notifications.StartNotificationHead"
        // and the same with "Body".
        var texts = $"{config.Look.Notes}.Notifications.{note.TrackingId}Notification";
        // If the season ends in 100 hours, 24 hours counted from the end fall due in 76, and with
        // a last chance of 48 hours, for a note of that kind, in 124. Otherwise the hours run from
        // this moment, not from the saved start date.
        var due = note.CountsFromEnd
            ? end.AddHours(-note.DeliveryTimeInHours)
            : Now.AddHours(note.DeliveryTimeInHours);
        // Who begins late has missed the first ones.
        if (due <= Now || due > end)
            return;
        NotificationService.Instance.ScheduleNotification(
            NotificationService.Instance.CreateNotification(
                new NotificationDescription(
                    Localization.Current[$"{texts}Head"],
                    Localization.Current[$"{texts}Body"],
                    $"{config.EventId}_{note.TrackingId}"
                )
                {
                    Id = note.Id,
                    DeliveryTime = due,
                }
            )
        );
    }
}
