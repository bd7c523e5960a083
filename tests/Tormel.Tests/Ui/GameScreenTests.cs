/*
 * Checks the interface around a running level: the pause button with its badge and menu, and the
 * cost of a screen at rest. The second test draws to a surface in memory and measures allocations
 * with Garbage.Of, once for running and once for drawing.
 */
using SkiaSharp;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Main.Dock;
using Tormel.Game.Main.GameScreen;
using Tormel.Game.Main.MainMenu;
using Xunit;

namespace Tormel.Tests.Ui;

public class GameScreenTests : UiFixture
{
    [Fact]
    public void The_pause_button_leads_to_the_menu_and_back()
    {
        var button = new PauseButton();
        CanvasView.RootOf(CanvasLayer.Game).Put(button);
        Contexts.game.hasPauseNotification = true;
        Host.Run(0.1);
        Assert.True(button.GetInChildren<Badge>(includeInactive: true)!.Active);
        Host.Pointer.Press(new(540, 960));
        Host.Pointer.Release(new(540, 960));
        Host.Run(1);
        Assert.False(button.GetInChildren<Badge>(includeInactive: true)!.Active);
        Assert.True(Contexts.gameState.isPause);
        Assert.True(ModalService.Instance.HasScreen<MainMenuView>());
        // Only the flag is cleared; the menu has to close in response.
        Contexts.gameState.isPause = false;
        Host.Run(1);
        Assert.False(ModalService.Instance.HasAnyModalUi);
    }

    /// <summary>A screen or popup over the game's own interface, or nothing.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("SettingsScreen")]
    [InlineData("NoInternetPopup")]
    public void At_rest_it_allocates_nothing_and_needs_no_drawing(string modal)
    {
        using var window = SKSurface.Create(new SKImageInfo(1280, 800));
        using var scene = window.Snapshot();
        Contexts.game.Show<TormelGameUiView>();
        Contexts.game.Show<MenuBottomBarView>();
        if (modal.Length > 0)
            Contexts.game.CreateGamePopup(modal);
        // Two seconds let the opening animations end, and the 100 draws fill whatever is created
        // on first use, so that neither counts as garbage below.
        Host.Run(2);
        for (var i = 0; i < 100; i++)
            Host.Interface.Draw(window.Canvas, scene);

        Assert.Equal(0, Garbage.Of(() => Host.Run(1)));
        // Asked before the next draw, so it tells whether the second just run has changed
        // anything.
        Assert.False(Host.Interface.HasChanged);
        Assert.Equal(0, Garbage.Of(() => Host.Interface.Draw(window.Canvas, scene)));
    }
}
