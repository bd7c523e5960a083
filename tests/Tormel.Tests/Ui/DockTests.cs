/*
 * Checks the dock at the bottom of the menu: when it hides, which slots react to a press and when
 * they announce news. The tests put levels, challenges, skins and coins straight into the
 * contexts, then run the host so that the views follow. What a slot does is held in DockButtons,
 * where some tests put their own actions before the dock is shown.
 */
using Tormel.Game;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.MainTrack.Categories;
using Tormel.Game.Main.Dock;
using Xunit;

namespace Tormel.Tests.Ui;

public class DockTests : UiFixture
{
    [Fact]
    public void The_dock_makes_way_for_popups_and_comes_back()
    {
        var dock = Contexts.game.Show<MenuBottomBarView>();
        Host.Run(1);
        var view = (MenuBottomBarView)dock.view.Value;
        Assert.True(view.IsBarVisible);
        var popup = Contexts.game.Open<SettingsScreenView>();
        Host.Run(1);
        Assert.False(view.IsBarVisible);
        popup.isDestroyed = true;
        Host.Run(1);
        Assert.True(view.IsBarVisible);
    }

    [Fact]
    public void The_next_level_is_the_highest_reached_and_all_screens_close()
    {
        var screen = Contexts.game.Open<SettingsScreenView>();
        Host.Run(1);
        Contexts.game.ReplaceLevelCount(100);
        // The highest level reached, 9, must win over the 4 completed ones: the button starts 9
        // and raises the completed count to it.
        Contexts.game.ReplaceLevelCategoriesHighestLevel(9);
        Contexts.game.ReplaceCompletedLevels(4);
        Contexts.gameState.isPause = true;
        var root = Host.Interface.AddRoot("test", 100);
        root.Put(new NextLevelButton());
        Host.Pointer.Press(new(540, 960));
        Host.Pointer.Release(new(540, 960));
        Host.Run(1);
        Assert.Equal((9, 9), (Contexts.game.startLevel.Value, Contexts.game.completedLevels.Value));
        Assert.False(screen.isEnabled || Contexts.gameState.isPause);
    }

    /// <summary>
    /// Levels count from 0 here: SetWon(5) marks levels 0 to 4 as completed and makes 4 the
    /// highest.
    /// </summary>
    void SetWon(int levels)
    {
        Contexts.game.ReplaceLevelCount(100);
        Contexts.gameState.ReplaceHighestCompletedLevel(levels - 1);
        for (var level = 0; level < levels; level++)
        {
            var record = Contexts.gameState.CreateEntity();
            record.AddLevelMetadata(level);
            record.isCompleted = true;
        }
    }

    [Theory]
    [InlineData(-2, false)]
    [InlineData(-1, true)]
    public void A_slot_opens_with_its_level_and_says_until_then_what_to_do(int after, bool opens)
    {
        var unlockLevel = Configs.TormelEndless.UnlockLevel;
        var opened = false;
        // Only these two parts are replaced, so the level alone decides whether the slot opens,
        // and opening it merely sets a flag.
        DockButtons.Set(
            ButtonType.Endless,
            DockButtons.Get(ButtonType.Endless) with
            {
                MayOpen = () => true,
                Open = () => opened = true,
            }
        );
        // With an unlock level of 20, 19 won levels open the slot. With 18 it stays shut, and the
        // tooltip must name 19.
        SetWon(unlockLevel + after);
        Contexts.game.Show<MenuBottomBarView>();
        Host.Run(1);
        Host.Pointer.Press(new(950, 120));
        Host.Pointer.Release(new(950, 120));
        Host.Run(0.5);

        Assert.Equal(opens, opened);
        var hint = CanvasView.RootOf(CanvasLayer.Foreground).Find("tooltip");
        Assert.Equal(opens, hint == null);
        if (hint != null)
            Assert.Contains($"{unlockLevel - 1}", ((UiLabel)hint.Children[0]).Text);
    }

    [Fact]
    public void The_selected_slot_takes_no_press()
    {
        var opened = new List<ButtonType>();
        foreach (var type in new[] { ButtonType.Home, ButtonType.Endless })
            DockButtons.Set(type, new("home", $"{type}", () => opened.Add(type)));
        Contexts.game.Show<MenuBottomBarView>();
        Host.Run(1);
        // Home, at 540, is selected at first, so its press does nothing. 950 opens Endless, the
        // second 950 is ignored, and 540 then opens Home.
        foreach (var x in new[] { 540, 950, 950, 540 })
        {
            Host.Pointer.Press(new(x, 120));
            Host.Pointer.Release(new(x, 120));
            Host.Run(0.5);
        }
        Assert.Equal([ButtonType.Endless, ButtonType.Home], opened);
    }

    [Theory]
    [InlineData(false, 0, false)]
    [InlineData(false, -1, true)]
    [InlineData(true, 0, true)]
    public void New_players_are_told_of_the_first_challenges_only(
        bool isExperienced,
        int ahead,
        bool isNews
    )
    {
        var preview = Configs.Challenge.PreviewLevels;
        WalletSaves.Coins.Value = 100;
        // The condition keeps the loop from running for new players; experienced ones get all
        // preview challenges completed.
        for (var i = 0; isExperienced && i < preview; i++)
            AddChallenge(i, ChallengeState.Completed, 0);
        // With 100 coins this one can just be paid, while the next, at 101, can't and so must not
        // make news. For a new player, the index equal to preview is already one too far, and the
        // one before it still counts.
        AddChallenge(preview + ahead, ChallengeState.Available, 100);
        AddChallenge(isExperienced ? 50 : 0, ChallengeState.Available, 101);
        Assert.Equal(isNews, DockButtons.Get(ButtonType.Challenges).HasNews());
    }

    [Fact]
    public void Coins_for_a_new_skin_are_news_as_soon_as_they_come()
    {
        var skin = Contexts.game.CreateEntity();
        skin.AddSkinId("rings");
        skin.AddSkinType(SkinType.Tap);
        skin.AddSkinUnlockType(SkinUnlockType.Money);
        skin.AddSkinUnlockOrder(0);
        skin.AddSkinData(new TapSkinData { Id = "rings", LocalizedName = "Rings" });
        Contexts.game.CreateEntity().AddSkinCost(SkinType.Tap, 100);
        Contexts.game.Show<MenuBottomBarView>();
        Host.Run(1);
        // The skin costs 100: 99 coins are too few, 100 are enough, and at 20 the news must go
        // away again. One step has to do for each change.
        foreach (var (coins, isNews) in new[] { (99, false), (100, true), (20, false) })
        {
            Contexts.game.CreateEntity().AddCurrencyBalanceChanged("GC", coins);
            Host.Step();
            Assert.Equal(isNews, DockButtons.Get(ButtonType.Skins).HasNews());
        }
    }

    void AddChallenge(int level, ChallengeState state, int price)
    {
        var challenge = Contexts.game.CreateEntity();
        challenge.AddChallengeLevel(level, 0);
        challenge.AddChallengeState(state);
        challenge.AddChallengeCosts(price);
    }
}
