using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.Challenges.DailyRace;
using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.Progression.DailyRewards;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Levels;

public sealed class MainTrackTests
{
    static GameContext World => Contexts.sharedInstance.game;

    /// <summary>From the fourth level on the pile can be turned, from the fifth on one can come closer.</summary>
    [Fact]
    public void Levels_are_won_one_after_another_and_a_restart_goes_on_where_it_was()
    {
        var store = new MemoryStore();
        var errors = new List<Exception>();
        using (var game = Start(store, errors))
        {
            var player = new Player(game);
            for (var level = 0; level < 5; level++)
            {
                Assert.True(player.WaitForLevel(), $"level {level + 1} does not begin");
                Assert.Equal(level, LevelService.CompletedLevels);
                Assert.Equal((level, level >= 3), (level, Turns(player)));
                Assert.Equal((level, level >= 4), (level, ZoomsIn(game, player)));
                Assert.True(player.ClearLevel(), $"level {level + 1} can't be won");
                Assert.True(player.WaitFor(() => World.isLevelComplete));
                // Coins that could be multiplied are collected.
                Assert.True(
                    player.Press("Continue") || player.Press("Collect"),
                    $"there is no way on from level {level + 1}"
                );
            }
        }
        Assert.Empty(errors);
        using var again = Start(store, errors);
        Assert.True(new Player(again).WaitForLevel());
        Assert.Equal(5, LevelService.CompletedLevels);
        // Every third level brings some.
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 15, 25);
    }

    [Fact]
    public void Who_asks_for_a_level_sees_it_before_a_new_season_is_introduced()
    {
        using var played = new PlayedGame(
            PlayedGame.At(139),
            startsAt: new(2030, 10, 22, 12, 0, 0, DateTimeKind.Utc)
        );
        LevelOpeners.WaitForNextLevel();
        Assert.True(played.Player.WaitFor(static () => World.isAllFadeInComplete));
        played.Player.Wait(3);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        LevelService.StartNextLevel();
        Assert.True(played.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
    }

    /// <summary>The gift of the day and the race want to be seen every time.</summary>
    [Fact]
    public void Who_plays_one_level_a_day_sees_everything_that_opens_by_itself()
    {
        var store = new MemoryStore();
        PlayedGame.SetWon(store, 100);
        using var played = new PlayedGame(store, startsAt: new(2030, 10, 22, 12, 0, 0));
        HashSet<string> unseen =
        [
            ViewAssets.NameOf<BattlePassIntroPopup>(),
            ViewAssets.NameOf<BrisquellOfferPopup>(),
            ViewAssets.NameOf<DailyRaceStartDifficultiesPopupView>(),
            ViewAssets.NameOf<DailyRewardsPopup>(),
            ViewAssets.NameOf<LeaderboardIntroPopupView>(),
        ];
        for (var day = 1; day <= 14; day++)
        {
            played.StartsAt = played.StartsAt.AddDays(1);
            PlayedGame.SetWon(store, 100 + day);
            played.Restart();
            Assert.True(played.Player.WaitForBlocks());
            played.Player.WaitFor(Look, 8);
        }
        Assert.Empty(unseen);

        bool Look()
        {
            if (ModalService.Instance.GetTopModalEntity is { hasAsset: true } news)
            {
                unseen.Remove(news.asset.Value);
                played.Player.GoOn();
            }
            return false;
        }
    }

    static bool Turns(Player player)
    {
        var before = World.cameraEntity!.position3.Value;
        player.Drag(new(-200, 1000), new(100, 0));
        return World.cameraEntity.position3.Value != before;
    }

    static bool ZoomsIn(TormelGame game, Player player)
    {
        var before = World.camera.Value.FieldOfView;
        game.Host.Pointer.Turn(1);
        player.Wait(0.5);
        return World.camera.Value.FieldOfView < before;
    }

    static TormelGame Start(IStore store, List<Exception> errors) =>
        TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = GameHost.PlayedContent,
                OnError = errors.Add,
            }
        );
}
