using System.Diagnostics;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.League;
using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.League.Rewards;
using Tormel.Game.Features.League.Week;
using Tormel.Game.Features.Progression.Puzzles;
using Xunit;

namespace Tormel.Tests.League;

public class LeagueSeasonTests
{
    const int OpensAt = 62;

    static GameContext World => Contexts.sharedInstance.game;

    [Fact]
    public void TheLeagueIntroducesItselfOnceAndBegins()
    {
        using var game = new PlayedGame(PlayedGame.At(OpensAt - 1));
        Assert.True(game.Player.WaitForLevel());
        // Others have something to say first, one at each start of a level.
        for (var starts = 0; starts < 8 && !LeaderboardService.IsRunning(); starts++)
        {
            LevelService.StartAgain();
            game.Player.Wait(3);
            game.Player.GoOn();
        }
        game.Step(30);

        Assert.True(LeaderboardService.IsRunning());
        Assert.InRange(World.leaderboardCurrentRank.Value, 994, 998);
        Assert.Equal(1, World.leaderboardLifetimeJoins.Value);
        PlayedGame.ClickFreeBlock();
        game.Step(5);
        Assert.Equal(1, World.leaderboardTotalMoveAmount.Value);

        game.Restart();
        Assert.True(game.Player.WaitForLevel());
        Assert.True(LeaderboardService.IsRunning());
        Assert.Equal(1, World.leaderboardTotalMoveAmount.Value);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("false", 900, 30)]
    [InlineData("true", 1080, 40)]
    public void LeaguesCanAskForMoreAndPayMore(string isRebalanced, int moves, int coins)
    {
        using var game = new PlayedGame(
            PlayedGame.At(OpensAt),
            $$"""{"Tormel_EconomyRebalancingEnabled":{{isRebalanced}}}"""
        );
        game.Player.WaitForLevel();
        var league = LeaderboardService.GetAttributes(LeaderboardLeagueType.Silver);
        Assert.Equal((moves, coins), (league.MinMaxMoveToLeagueUp.X, league.CoinRewardAmount));
    }

    [Fact]
    public void TheNextLeaguePaysAtOnceAndOnlyOnce()
    {
        using var game = InLeague();
        var coins = CurrencyService.GetGoldCurrencyBalance();
        World.ReplaceLeaderboardTotalMoveAmount(400);
        game.Step(2);
        Assert.True(World.isLeaderboardReadyToLeagueUp);

        LeagueRewards.LeagueUp();
        game.Step(2);
        game.Crash();
        game.Player.WaitForLevel();

        Assert.Equal(LeaderboardLeagueType.Silver, World.leaderboardCurrentLeague.Value);
        Assert.Equal(coins + 30, CurrencyService.GetGoldCurrencyBalance());
        Assert.False(World.isLeaderboardReadyToLeagueUp);
        game.Restart();
        game.Player.WaitForLevel();
        Assert.Equal(coins + 30, CurrencyService.GetGoldCurrencyBalance());
    }

    /// <summary>From the climb to the prizes, as the player sees it.</summary>
    [Fact]
    public void TheWayIntoTheNextLeagueEndsWithItsPrizes()
    {
        using var game = InLeague();
        World.ReplaceLeaderboardCurrentLeague(LeaderboardLeagueType.Silver);
        World.ReplaceLeaderboardTotalMoveAmount(1200);
        game.Step(2);
        var (coins, pieces) = (CurrencyService.GetGoldCurrencyBalance(), PuzzlePieces);
        // The popup with a new rank on the main track has just been closed.
        World.CreateEntity().isNormalLevelUpPopupClosed = true;

        Assert.True(game.Player.Press("Collect", 30));
        game.Step(60);

        Assert.Equal(LeaderboardLeagueType.Gold, World.leaderboardCurrentLeague.Value);
        Assert.InRange(World.leaderboardCurrentRank.Value, 997, 1000);
        Assert.Equal(1200, World.leaderboardTotalMoveAmount.Value);
        Assert.Equal(coins + 50, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal(pieces + 1, PuzzlePieces);
        Assert.Equal((50, 1), (Claimed.CoinAmount, Claimed.PuzzlePieces));
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Empty(game.Errors);
    }

    /// <summary>The player reaches it, doesn't come to the next rank, and is back after the weekend.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALeagueThatWasReachedLateIsPaidWithTheEndOfItsWeek(bool isClosed)
    {
        using var game = InLeague();
        World.isLeaderboardStartNewWeek = true;
        game.Step(2);
        World.ReplaceLeaderboardTotalMoveAmount(400);
        game.Step(2);
        Assert.True(World.isLeaderboardReadyToLeagueUp);
        var coins = CurrencyService.GetGoldCurrencyBalance();

        if (isClosed)
        {
            game.StartsAt = game.StartsAt.AddDays(7);
            game.Restart();
            Assert.True(game.Player.WaitForBlocks());
        }
        else
            game.Game.Host.Clock.SetUtcNow(game.Game.Host.Clock.UtcNow.AddDays(7));
        Assert.True(
            SeesEnd(game) && game.Player.FindText("Silver league") != null,
            "the week has no end"
        );
        Assert.NotNull(game.Player.FindText("+30"));
        BeginWeek(game);

        Assert.Equal(coins + 30, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal(LeaderboardLeagueType.Bronze, World.leaderboardCurrentLeague.Value);
        Assert.Equal(0, Claimed.CoinAmount);
        Assert.Empty(game.Errors);
    }

    /// <summary>Other news may come first.</summary>
    static bool SeesEnd(PlayedGame game)
    {
        for (var levels = 0; levels < 5; levels++)
        {
            if (game.Player.WaitFor(() => game.Player.FindText("The week is over") != null, 4))
                return true;
            game.Player.WaitForLevel();
            LevelService.StartAgain();
        }
        return false;
    }

    static void BeginWeek(PlayedGame game)
    {
        Assert.True(SeesEnd(game));
        Assert.True(game.Player.Press("Start the new week"));
        game.Step(2);
    }

    static LeaderboardClaimedRewards Claimed => World.leaderboardWeeklyClaimStatus.ClaimedRewards;

    static int PuzzlePieces =>
        PuzzleService.Puzzles.Sum(static puzzle => puzzle.puzzleState.Value.Length);

    static int ForPuzzles =>
        PuzzleService.Puzzles.Count(static puzzle => puzzle.isPuzzleCompleted)
        * Configs.TormelPuzzle.PuzzleUnlockCoinReward;

    [Fact]
    public void AYearOfWeeksWithSomeLeftOut()
    {
        using var game = InLeague();
        var random = new Random(5);
        for (var week = 0; week < 52; week++)
        {
            // Gifts of the day have come in between.
            var (coins, earned) = (CurrencyService.GetGoldCurrencyBalance() - ForPuzzles, 0);
            for (var batch = 0; batch < 40; batch++)
            {
                World.ReplaceLeaderboardTotalMoveAmount(
                    World.leaderboardTotalMoveAmount.Value + random.Next(0, 400)
                );
                game.Step(2);
                Assert.InRange(World.leaderboardCurrentRank.Value, 1, 1000);
                if (!World.isLeaderboardReadyToLeagueUp)
                    continue;
                var before = World.leaderboardCurrentLeague.Value;
                LeagueRewards.LeagueUp();
                LeagueRewards.HandOver(default);
                Assert.Equal(before + 1, World.leaderboardCurrentLeague.Value);
                earned += LeaderboardService.GetAttributes(before + 1).CoinRewardAmount;
            }
            Assert.Equal(coins + earned + ForPuzzles, CurrencyService.GetGoldCurrencyBalance());

            game.Game.Host.Clock.SetUtcNow(
                game.Game.Host.Clock.UtcNow.AddDays(7 * random.Next(1, 4))
            );
            Assert.True(LeaderboardService.IsEnd());
            // What is cleared before the player has seen the end is the new week's.
            VellfairService.CountMoves(3);
            BeginWeek(game);
            Assert.False(LeaderboardService.IsEnd());
            Assert.Equal(LeaderboardLeagueType.Bronze, World.leaderboardCurrentLeague.Value);
            Assert.Equal(3, World.leaderboardTotalMoveAmount.Value);
            Assert.InRange(World.leaderboardCurrentRank.Value, 980, 998);
        }
        Assert.Empty(game.Errors);
    }

    /// <summary>The best of some times: a busy machine is no fault of the list.</summary>
    [Fact]
    public void AThousandPlayersAreListedAtOnce()
    {
        using var game = InLeague();
        var best = TimeSpan.MaxValue;
        for (var round = 0; round < 6; round++)
        {
            var start = Stopwatch.GetTimestamp();
            World.Open<LeaderboardLeaguesPopupView>();
            game.Step(2);
            var time = Stopwatch.GetElapsedTime(start);
            best = time < best ? time : best;
            game.Step(60);
            Assert.NotNull(game.Player.FindText("1"));
            ModalService.Instance.CloseAllPopups();
            ModalService.Instance.CloseAllScreens();
            game.Step(60);
        }
        Assert.InRange(best.TotalMilliseconds, 0, 100);
    }

    /// <summary>A player who has been in the league since this week.</summary>
    static PlayedGame InLeague()
    {
        var store = PlayedGame.At(OpensAt + 1);
        store.SetInt("Tormel.Leaderboard.IntroPopupSeen", 1);
        var game = new PlayedGame(store);
        Assert.True(game.Player.WaitForLevel());
        Assert.True(LeaderboardService.IsRunning());
        return game;
    }
}
