/*
 * Opens the update popup with a minimum version taken from the running one: for 2.3, newer 0
 * demands 2.3 and newer 1 demands 3.3.
 */
using Tormel.Game.Base.App;
using Tormel.Game.Base.Ui.ServicePopups;
using Tormel.Game.Base.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class ForceUpdateTests
{
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void An_update_may_be_skipped_unless_this_version_is_too_old(int newer, bool maySkip)
    {
        var minimum = new Version(AppVersion.Current.Major + newer, AppVersion.Current.Minor);
        using var played = new PlayedGame(
            PlayedGame.At(12),
            $$"""{"MinimumAppVersion": "{{minimum}}"}"""
        );
        Assert.True(played.Player.WaitForLevel());
        var answer = new TaskCompletionSource<bool>();
        PlayedGame.World.Open<ForceUpdatePopupView>(canvas: CanvasType.App, tcs: answer);
        Assert.True(played.Player.Press("Update"));
        // Pressing Update must leave the popup open, or Later couldn't be found. Where Later is
        // missing, the answer stays pending.
        Assert.Equal(maySkip, played.Player.Press("Later", seconds: 1));
        Assert.Equal(maySkip, answer.Task.IsCompletedSuccessfully);
    }
}
