/*
 * Follows the game's notifications from being scheduled to being shown, dismissed or told after a
 * restart. Delivery times are set by the host's clock, so waiting in the game is what makes a note
 * due. Most checks look for the title on the screen; others read the service's pending list or the
 * event log.
 */
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Notifications;
using Xunit;

namespace Tormel.Tests.Services.Notifications;

public sealed class NotificationTests
{
    /// <summary>
    /// LifeIn gives this id to its notes, so a note can be asked for and cancelled by it.
    /// </summary>
    const int LifeId = 140;

    [Fact]
    public void A_note_appears_once_when_it_is_due_unless_it_is_called_off()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 5));
        played.Player.WaitForLevel();
        var notes = NotificationService.Instance;

        notes.ScheduleNotification(LifeIn(played, seconds: 60));
        Assert.Equal("ln_life_ready", Assert.Single(notes.Pending).Data);
        Assert.True(notes.IsEventScheduled(LifeId));
        notes.CancelNotification(LifeId);
        // Waits past the due time, since only then does a missing note prove that it was
        // cancelled.
        played.Player.Wait(61);
        Assert.Null(played.Player.FindText("A life is back"));

        notes.ScheduleNotification(LifeIn(played, seconds: 60));
        // Looks on both sides of the 60 s: nothing after 59, the note after 61.
        played.Player.Wait(59);
        Assert.Null(played.Player.FindText("A life is back"));
        played.Player.Wait(2);
        Assert.NotNull(played.Player.FindText("A life is back"));
        Assert.Empty(notes.Pending);
        played.Player.Wait(10);
        Assert.Null(played.Player.FindText("A life is back"));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Old_news_is_taken_off_the_screen_and_makes_room_for_the_next()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 5));
        var player = played.Player;
        player.WaitForLevel();
        // All three are due at once, but only one is shown at a time, in the order they came.
        foreach (var (id, title) in new[] { (1, "First"), (2, "Second"), (3, "Third") })
        {
            var note = LifeIn(played, seconds: 0);
            (note.Id, note.Title) = (id, title);
            NotificationService.Instance.ScheduleNotification(note);
        }
        player.Wait(1);
        Assert.NotNull(player.FindText("First"));

        // The second is still waiting and the first is on the screen. With both gone, the third
        // moves up.
        NotificationService.DismissNotification(2);
        NotificationService.DismissNotification(1);
        player.Wait(1);
        Assert.Null(player.FindText("First"));
        Assert.NotNull(player.FindText("Third"));
    }

    [Fact]
    public void What_came_due_while_the_game_was_closed_is_told_at_the_next_start()
    {
        var store = PlayedGame.At(completedLevels: 5);
        using var played = new PlayedGame(store);
        played.Player.WaitForLevel();
        // Already due, but the game gets no frame to show it before the restart.
        NotificationService.Instance.ScheduleNotification(LifeIn(played, seconds: -5));
        NotificationService.Instance.ScheduleNotification(
            NotificationService.Instance.CreateNotification(
                new NotificationDescription("Old news", "", "old")
                {
                    DeliveryTime = played.Game.Host.Clock.UtcNow.AddDays(-2),
                }
            )
        );

        played.Restart();
        played.Player.WaitForLevel();
        Assert.True(played.Player.WaitFor(() => played.Player.FindText("A life is back") != null));
        Assert.Null(played.Player.FindText("Old news"));
        Assert.True(NotificationService.Instance.TryGetLastNotificationTrackingId(out var data));
        // The tracking id is that of the note shown, not of the old one.
        Assert.Equal("ln_life_ready", data);
    }

    [Fact]
    public void The_players_leave_is_noted_down_when_it_changes()
    {
        using var played = new PlayedGame();
        played.Player.WaitForLevel();
        Assert.Single(Asked());
        played.Restart();
        played.Player.WaitForLevel();
        // The second start finds the same leave in the store and logs nothing. The log begins anew
        // with the restart, so the first event isn't counted here.
        Assert.Empty(Asked());

        static IEnumerable<TrackedEvent> Asked() =>
            EventLog.Instance.Events.Where(told => told.Name == "notification_permission");
    }

    /// <summary>
    /// Builds the note without scheduling it, so callers can still change it. Zero seconds makes it
    /// due now, and a negative number puts it in the past.
    /// </summary>
    static GameNotification LifeIn(PlayedGame played, double seconds)
    {
        var note = NotificationService.Instance.CreateNotification("life_ready");
        note.Id = LifeId;
        note.Title = "A life is back";
        note.DeliveryTime = played.Game.Host.Clock.UtcNow.AddSeconds(seconds);
        return note;
    }
}
