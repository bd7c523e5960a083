using Tormel.Game.Challenges.Levels;
using Tormel.Game.Ui.Dock;
using Tormel.Game.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public class DockTests : UiFixture
{
    [Theory]
    [InlineData(ChallengeState.Available, ChallengeState.Failed)]
    [InlineData(ChallengeState.Completed, ChallengeState.Completed)]
    public void Going_home_gives_up_a_running_challenge(ChallengeState before, ChallengeState after)
    {
        var game = Contexts.game;
        game.ReplaceLevelType("Challenge");
        game.ReplaceCurrentLevel(3);
        game.ReplaceCurrentChallengeCategory(0);
        game.ReplaceHighestLevel(12);
        game.ReplaceLevelCount(100);
        var challenge = game.CreateEntity();
        challenge.AddChallengeLevel(3, 0);
        challenge.AddChallengeState(before);

        DockButtons.Get(ButtonType.Home).Open();
        Assert.Equal(after, challenge.challengeState.Value);
        Assert.Equal(12, game.startLevel.Value);
    }

    [Fact]
    public void The_dock_makes_way_for_popups_and_comes_back()
    {
        var dock = Contexts.game.CreateGameCanvasView("BottomMenuOverlayView");
        Host.Run(1);
        var view = (MenuBottomBarView)dock.view.Value;
        Assert.True(view.IsBarVisible);
        var popup = Contexts.game.CreateGameScreen("SettingsScreen");
        Host.Run(1);
        Assert.False(view.IsBarVisible);
        popup.isDestroyed = true;
        Host.Run(1);
        Assert.True(view.IsBarVisible);
    }
}
