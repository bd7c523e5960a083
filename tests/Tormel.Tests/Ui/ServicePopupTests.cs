/*
 * Checks the service that shows the connection popups and the waiting overlay. The tests call
 * PopupsUIService or set isAsyncLoading, let the host run, and answer as a player would, by
 * clicking a label found by its text. What they compare is the state in Contexts, the number of
 * overlays and whether ModalService still has a modal.
 */
using Tormel.Game.Base.Splash;
using Tormel.Game.Base.Ui.LoadingOverlay;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.ServicePopups;
using Tormel.Game.Base.Ui.Texts;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class ServicePopupTests : UiFixture
{
    readonly PopupsUIService popups;

    public ServicePopupTests() => popups = new(Contexts);

    /// <summary>
    /// An entity marked as destroyed can still be in the group, so it is left out of the count.
    /// </summary>
    int Overlays =>
        Contexts
            .game.GetGroup(GameMatcher.View)
            .Count(entity => entity.view.Value is AsyncLoadingView && !entity.isDestroyed);

    [Fact]
    public void The_splash_steps_aside_until_the_player_has_answered()
    {
        // The task isn't awaited, because it completes only when the button is pressed further
        // down.
        var answer = popups.ShowNoInternetPopup();
        Host.Run(1);
        Assert.Equal(
            [SplashScreenBlockerReason.NoInternet],
            Contexts.app.splashScreenBlockers.Value
        );
        Press("Try again");
        Assert.True(answer.IsCompletedSuccessfully);
        Assert.Empty(Contexts.app.splashScreenBlockers.Value);
        Assert.False(ModalService.Instance.HasAnyModalUi);
    }

    [Fact]
    public void A_wait_that_begins_in_the_step_in_which_another_ends_is_covered()
    {
        Contexts.app.isAsyncLoading = true;
        Host.Run(1);
        // Off and on again without a step between, so the systems meet both changes at once. The
        // old overlay must not take the new wait's cover with it.
        Contexts.app.isAsyncLoading = false;
        Contexts.app.isAsyncLoading = true;
        Host.Run(1);
        Assert.Equal(1, Overlays);
        Contexts.app.isAsyncLoading = false;
        Host.Run(1);
        Assert.Equal(0, Overlays);
    }

    [Fact]
    public void Trying_again_waits_a_second_and_only_the_connection_closes_the_popup()
    {
        // Hiding when nothing is shown must do no harm to the popup that follows.
        popups.HideReachabilityPopup();
        popups.ShowReachabilityPopup();
        Host.Run(1);
        Assert.True(Contexts.gameState.isPause);
        // After 0.5 the wait still covers the popup. At 1.5 the overlay has gone but the popup
        // stays until HideReachabilityPopup is called.
        Press("Try again", wait: 0.5);
        Assert.Equal(1, Overlays);
        Host.Run(1);
        Assert.Equal((0, true), (Overlays, ModalService.Instance.HasAnyModalUi));
        popups.HideReachabilityPopup();
        Host.Run(1);
        Assert.Equal(
            (false, false),
            (ModalService.Instance.HasAnyModalUi, Contexts.gameState.isPause)
        );
    }

    [Fact]
    public void A_wait_can_be_called_off_after_a_while_and_a_short_one_is_never_seen()
    {
        popups.ShowAsyncLoading(cancelable: true);
        popups.HideAsyncLoading();
        Host.Run(0.5);
        Assert.Equal(0, Overlays);

        popups.ShowAsyncLoading(cancelable: true);
        Host.Run(6);
        Click(new(540, 700));
        Assert.Equal(1, Overlays);
        Host.Run(3);
        Click(new(540, 700));
        Assert.Equal((0, false), (Overlays, Contexts.app.isAsyncLoading));
    }

    /// <summary>
    /// The text must match exactly and stand on one label only, since Single throws otherwise.
    /// </summary>
    void Press(string text, double wait = 1)
    {
        var labels = new List<UiLabel>();
        foreach (var root in Host.Interface.Roots)
            root.CollectInChildren(labels);
        Click(labels.Single(label => label.Text == text).ScreenRect.Center, wait);
    }

    void Click(System.Numerics.Vector2 at, double wait = 1)
    {
        Host.Pointer.Press(at);
        Host.Pointer.Release(at);
        Host.Run(wait);
    }
}
