/*
 * Feeds frame times to the host by hand and reads the events that the game logs about them. Long
 * frames are reported singly as spikes, and the others gather towards an average.
 */
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Ui.Views;
using Xunit;

namespace Tormel.Tests.Services.Performance;

public sealed class FrameRateTests
{
    [Fact]
    public void A_hitch_is_told_at_once_and_stays_out_of_the_average()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 5));
        played.Player.WaitForLevel();
        // The popup's name is what the event gives as the screen, in small letters.
        PlayedGame.World.CreateGamePopup("PrivacyPopup");
        played.Player.Wait(0.5);
        var host = played.Game.Host;

        host.TellPictureShown(0.15);
        var hitch = Assert.Single(Told("frame_spike"));
        Assert.Equal((150.0, "privacypopup"), (hitch["duration_msec"], hitch["screen_name"]));

        host.TellPictureShown(0.1);
        host.TellPictureShown(0.2);
        Assert.Equal([150.0, 200.0], Told("frame_spike").Select(told => told["duration_msec"]));
        // Only the 0.1 s frame was counted; the spikes of 0.15 and 0.2 s were not.
        Assert.Equal(1, PlayedGame.World.performanceMonitoringInfo.Value.AccumulatedFramesCount);

        played.Game.Pause();
        host.TellPictureShown(0.15);
        host.TellPictureShown(0.1);
        played.Game.Resume();
        // Frames shown during a pause are ignored, so there are still two spikes.
        Assert.Equal(2, Told("frame_spike").Count());

        // 600 frames of 0.1 s make a minute, which is enough for one average of 10 per second.
        for (var i = 0; i < 600; i++)
            host.TellPictureShown(0.1);
        Assert.Equal(10, (double)Assert.Single(Told("average_fps"))["fps"]!, 2);
    }

    static IEnumerable<TrackedEvent> Told(string name) =>
        EventLog.Instance.Events.Where(told => told.Name == name);
}
