using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Progression.Rank;

namespace Tormel.Game.Main.GameScreen;

/// <summary>What the player has, and the tools for this level.</summary>
[ViewAsset("TormelGameUi")]
public sealed class TormelGameUiView : FadingGameUiView
{
    protected override void Make()
    {
        var title = new CustomCurrentLevelView();
        var limits = new LimitRow(title, new MoveCounter());
        if (Configs.LivesOnMainTrack.Enabled)
            limits.Put(new Live().Show(() => LivesOnMainTrackService.IsActive, Lives));
        Root.Put(
            CoinCounter.Create().On(Spots.Coins),
            title.On(Spots.Title),
            new NormalLevelUpBar().On(Spots.RankBar),
            limits,
            // The keyboard goes through the buttons in this order.
            MenuButton().On(Spots.Settings),
            new RestartButton().On(Spots.Restart),
            new PowerUps()
        );
    }

    /// <summary>Nothing while they don't count.</summary>
    static Element Lives() =>
        new LivesRow(LivesOnMainTrackService.LifeCategoryId).Shown(
            LivesOnMainTrackService.IsActive
        );

    /// <summary>Without the dock the main menu is the way to everything, the settings included.</summary>
    static UiButton MenuButton() =>
        Configs.Tormel.BottomMenuBarActive ? new SettingsButton() : new PauseButton();
}
