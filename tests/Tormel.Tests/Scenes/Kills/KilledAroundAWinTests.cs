/*
 * Notes the states saved around a win, starts the game from each and demands that it looks as
 * before the win or as after it, with nothing in between. Each test of a win sets up its mode,
 * season, challenge or board and hands AssertWhole two functions: one that wins, and one that puts
 * progress and coins into a single text. Half a level is checked without AssertWhole, by the
 * number of blocks left.
 */
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.BattlePass.Rewards;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Scenes;
using Tormel.Scenes.Builder;
using Tormel.Scenes.Modes;
using Tormel.Tests.BattlePass;
using Tormel.Tests.Builder;
using Tormel.Tests.Challenges;
using Xunit;

namespace Tormel.Tests.Scenes.Kills;

/// <summary>
/// A game that is killed has won with all that the win brings, or not yet. Whatever is saved around a win, somebody finds it one
/// day at the next start, so a game is started from each such state.
/// </summary>
public sealed class KilledAroundAWinTests
{
    /// <summary>What was saved in the last steps before the win.</summary>
    const int StatesBefore = 3;

    /// <summary>
    /// Asked for anew at each use, since StartFrom puts another game in place of the one before.
    /// </summary>
    static GameContext World => PlayedGame.World;

    static int Coins => CurrencyService.GetGoldCurrencyBalance();

    public static TheoryData<string> Modes =>
        [.. ModePlayer.All.Select(static player => player.ModeId)];

    [Theory]
    [MemberData(nameof(Modes))]
    public void In_a_mode(string mode)
    {
        var player = ModePlayer.All.Single(player => player.ModeId == mode);
        var store = PlayedGame.At(200);
        // Has to come before the game is created, which starts from this store.
        player.Learn(store);
        using var played = new PlayedGame(store);
        ModePlayer.WaitForLevel(played.Player);
        player.Begin(played.Player, 3);
        AssertWhole(
            played,
            () => player.Win(played.Player),
            () => $"level {player.Level}, {Coins} coins"
        );
    }

    /// <summary>In this season each level brings tokens and coins.</summary>
    [Fact]
    public void On_the_main_track()
    {
        using var played = new PlayedGame(
            PlayedGame.At(60),
            startsAt: new(2030, 10, 12, 12, 0, 0, DateTimeKind.Utc)
        );
        played.Player.WaitForQuietLevel();
        // With one block left, the states noted from here on belong to the end of the level.
        played.ClearUntil(1);
        played.Player.WaitForQuietLevel();
        AssertWhole(
            played,
            () => Clear(played),
            static () =>
                $"level {World.completedLevels.Value}, {Coins} coins, {BattlePassService.Current!.battlePassTokenAmount.Value} tokens"
        );
    }

    /// <summary>The next kill comes while the game still starts.</summary>
    [Fact]
    public void Half_a_level_outlives_a_second_kill()
    {
        using var played = new PlayedGame(PlayedGame.At(9));
        played.Player.WaitForQuietLevel();
        var left = PlayedGame.Left - 5;
        played.ClearUntil(left);
        played.Step(3);
        played.Crash();
        // Noting begins only after the crash, so these are the states saved while the game comes
        // back. Each must still hold the same blocks.
        var states = played.NoteStates();
        played.Player.WaitForQuietLevel();
        Assert.Equal(left, PlayedGame.Left);
        foreach (var state in states)
        {
            played.StartFrom(state);
            Assert.True(played.Player.WaitForBlocks());
            Assert.Equal(left, PlayedGame.Left);
        }
    }

    [Theory]
    [InlineData(ChallengeCategory.Normal)]
    [InlineData(ChallengeCategory.Timed)]
    [InlineData(ChallengeCategory.Memory)]
    public void In_a_challenge(int category)
    {
        using var played = ChallengePlay.Start();
        ChallengePlay.Get(0, category).ReplaceChallengeState(ChallengeState.Available);
        played.Begin(0, category);
        AssertWhole(
            played,
            () => Clear(played, category == ChallengeCategory.Memory),
            () => $"{ChallengePlay.Get(0, category).challengeState.Value}, {Coins} coins"
        );
    }

    [Fact]
    public void At_the_end_of_a_season()
    {
        using var season = new PlayedSeason(
            """
            "Levels": [{ "LevelUpCost": 1, "Free": { "Kind": "CoinsReward", "Amount": 250 } }]
            """
        );
        // One token is the full cost of the only level, so its 250 coins are earned before the
        // season ends.
        season.GiveTokens(1);
        season.Game.Player.WaitForQuietLevel();
        AssertWhole(
            season.Game,
            () =>
            {
                Host.Current.Clock.SetUtcNow(new(2030, 2, 1, 0, 0, 0, DateTimeKind.Utc));
                season.Game.Step(3);
                // The season says goodbye with one of the next levels, and pays then.
                var player = season.Game.Player;
                // Tries up to four levels. The second wait answers other popups until the goodbye
                // shows or nothing is left to answer.
                for (var level = 0; level < 4 && !HasGoodbye(); level++)
                {
                    LevelService.StartNextLevel();
                    player.WaitFor(static () => HasGoodbye(), 5);
                    player.WaitFor(() => HasGoodbye() || !player.GoOn());
                }
                return HasGoodbye();
            },
            static () =>
                $"{PlayedSeason.Reward(0, BattlePassTrackType.Free).battlePassRewardState.Value}, {Coins} coins"
        );

        static bool HasGoodbye() => ModalService.Instance.HasPopup<SeasonOverPopup>();
    }

    [Fact]
    public void With_a_wonder_of_the_builder()
    {
        using var board = new OpenBoard(0, 1, 9);
        var home = OpenBoard.Builder.loadedBoard.Value;
        var reward = (int)home.Quest!.Reward.AsBigInt();
        // From 0, reaching the reward shows that it was paid. An exact sum would not do, because
        // of what the houses earn.
        OpenBoard.Coins = 0;
        AssertWhole(
            board.Game,
            () =>
            {
                foreach (var area in OpenBoard.Builder.GetGroup(BrisquellMatcher.LockedArea))
                    area.isDestroyed = true;
                OpenBoard.Builder.ReplaceLockedAreaMap([]);
                return board.Hand.PlayUntil(() => OpenBoard.Coins >= reward, 20);
            },
            Look
        );

        // Houses earn a little besides.
        string Look()
        {
            // A restart may lead to a level instead of the board, so the builder is opened before
            // its state is read.
            if (!BuilderPlayer.IsOnBoard)
            {
                board.Game.Player.WaitForLevel();
                new BuilderPlayer(Host.Current, board.Game.Player).Open();
            }
            var isPaid = OpenBoard.Coins >= reward;
            return $"{home.GetOrderStatus(OpenBoard.Contexts)}, {(isPaid ? "paid" : "not yet paid")}";
        }
    }

    static bool Clear(PlayedGame played, bool inOrder = false)
    {
        // Counts game steps, four to a round, so it gives up after 3000. Popups are answered
        // before a block is clicked, except in order, where only the next number is clicked.
        for (var steps = 0; steps < 3000 && !World.isLevelComplete; steps += 4)
        {
            if (inOrder)
                ChallengePlay.ClickNextNumber();
            else if (!played.Player.GoOn())
                PlayedGame.ClickFreeBlock();
            played.Step(4);
        }
        return World.isLevelComplete;
    }

    /// <summary>
    /// Plays the win once to learn both texts, then compares each restart with them. The text
    /// before must be taken first, and noting must begin before the win.
    /// </summary>
    void AssertWhole(PlayedGame played, Func<bool> win, Func<string> look)
    {
        var before = look();
        var states = played.NoteStates();
        Assert.True(win());
        // Of 10 states noted so far the first 7 go, of 2 none. The list keeps filling while the
        // popups are answered below, and those later states are all tried.
        states.RemoveRange(0, Math.Max(states.Count - StatesBefore, 0));
        var player = played.Player;
        // A win without a popup is fine, so the result is not asserted.
        player.WaitFor(static () => ModalService.Instance.HasAnyModalUi, 15);
        Assert.True(
            player.WaitFor(
                () =>
                    !player.GoOn()
                    && !World.isLevelComplete
                    && !ModalService.Instance.HasAnyModalUi,
                30
            )
        );
        var after = look();
        // If both texts were equal, a half-saved win could not be told from a whole one.
        Assert.NotEqual(before, after);
        // Later starts take place at the time after the win, which matters where the clock was
        // moved, as at the end of a season.
        played.StartsAt = played.Game.Host.Clock.UtcNow;
        var found = new List<string>();
        foreach (var state in states)
        {
            played.StartFrom(state);
            Assert.True(played.Player.WaitFor(() => played.Game.IsReady));
            played.Step(3);
            found.Add(look());
        }
        Assert.NotEmpty(found);
        // A text that mixes the two, such as the new level with the old coins, matches neither and
        // fails.
        Assert.All(found, now => Assert.Contains(now, (string[])[before, after]));
    }
}
