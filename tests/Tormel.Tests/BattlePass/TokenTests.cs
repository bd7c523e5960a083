/*
 * Plays a battle pass season inside the real game and checks where its tokens come from: blocks
 * that carry them, finished levels, and the counter that shows them arrive. A test starts a
 * PlayedSeason from a fragment of season settings, waits for a quiet level, and then clears blocks
 * with Move or finishes the level with Win. The results are read from the game world, the wallet,
 * the store and the log, which are reached through static members, so they belong to whichever
 * game is running. Crashes and restarts within a test check what survives in the store.
 */
using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.BattlePass.TokenBlocks;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.Skins.Progress;
using Xunit;
using static Tormel.Tests.BattlePass.PlayedSeason;

namespace Tormel.Tests.BattlePass;

/// <summary>Where tokens come from.</summary>
public sealed class TokenTests
{
    /// <summary>
    /// The dates run from 15 March to 20 April, so they enclose the day held in easter. The cap key
    /// "K" turns up again in the name under which the day's count is stored.
    /// </summary>
    const string EveryTen = """
        "TokenBlockFrequency": 10, "TokenBlockDailyCap": 2, "TokenBlockDailyCapKey": "K",
        "StartDate": "03/15", "EndDate": "04/20"
        """;

    static readonly DateTime easter = new(2024, 4, 5, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Read afresh from the world at each use, so it can be compared before and after a move.
    /// Blocks that have left play are filtered out, because an entity can still be in the group
    /// while it flies off.
    /// </summary>
    static GameEntity[] TokenBlocks =>
        [
            .. PlayedGame
                .World.GetGroup(GameMatcher.TokenBlock)
                .Where(static block => !block.isMovedOut),
        ];

    /// <summary>
    /// ClearUntil takes the number of blocks to leave, so the wish is turned round: with 40 left,
    /// moving 9 means clearing until 31.
    /// </summary>
    static void Move(PlayedSeason season, int blocks) =>
        season.Game.ClearUntil(PlayedGame.Left - blocks);

    [Fact]
    public void Every_tenth_block_brings_one_with_tokens_and_three_come_in_a_day()
    {
        // No token block is there after 9 blocks, and the tenth brings the first. The day's limit
        // shows at the end: with the cap set to 2, a third block still comes, and ten more moves
        // after it bring no fourth.
        using var season = new PlayedSeason(EveryTen, easter, "Easter");
        season.Game.Player.WaitForQuietLevel();
        Move(season, 9);
        Assert.Empty(TokenBlocks);
        Move(season, 1);
        Assert.Single(TokenBlocks);
        // The count goes on after a restart.
        Move(season, 7);
        // Reopening at the same moment keeps the day the same. The 7 blocks before it and the 2
        // after it make 9, so only the next one completes the second ten.
        season.ReopenAt(easter);
        season.Game.Player.WaitForQuietLevel();
        Move(season, 2);
        Assert.Single(TokenBlocks);
        Move(season, 1);
        Assert.Equal(2, TokenBlocks.Length);
        Move(season, 10);
        Assert.Equal(3, TokenBlocks.Length);
        Move(season, 10);
        // The key is put together from the season and its year, the cap key from the settings, and
        // the day, month and year without leading zeros. The value is the number of blocks that
        // came that day.
        Assert.Equal(3, Host.Current.Store.GetInt("Easter2024.K.5.4.2024", 0));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_new_levels_of_the_main_track_have_them(bool isChallenge)
    {
        using var season = new PlayedSeason(EveryTen, easter, "Easter");
        season.Game.Player.WaitForQuietLevel();
        // One case turns the running level into a challenge, the other starts level 25 anew and
        // has to wait until that level is quiet too.
        if (isChallenge)
            PlayedGame.World.ReplaceLevelType(LevelService.Challenge);
        else
        {
            LevelService.StartLevel(25);
            season.Game.Player.WaitForQuietLevel();
        }
        // Fifteen is past the frequency of 10, so a token block would have turned up here if the
        // level allowed it.
        Move(season, 15);
        Assert.Empty(TokenBlocks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_break_multiplies_what_was_in_the_blocks(bool isMultiplied)
    {
        // Equal minimum and maximum take chance out of the amount. A block holds exactly 3, so the
        // multiplier can be worked out from the total.
        using var season = new PlayedSeason(
            """
            "TokenBlockFrequency": 2, "TokenFromBlockMin": 3, "TokenFromBlockMax": 3
            """
        );
        var player = season.Game.Player;
        player.WaitForQuietLevel();
        Move(season, 2);
        // The flag stands in for a real tap, so the test doesn't depend on the block being in
        // sight.
        TokenBlocks[0].isClickedBlock = true;
        Assert.True(player.WaitFor(static () => ModalService.Instance.HasPopup<TokenBlockPopup>()));
        Assert.NotNull(player.FindText("You have found a token block"));
        if (isMultiplied)
        {
            // The button with the multiplier is found by its size, not by its words; the other
            // case presses the plain "Collect" button.
            player.Wait(2);
            player.Tap(player.FindBiggestButton()!.Value);
        }
        else
            Assert.True(player.Press("Collect", 10));
        Assert.True(player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi, 40));
        // A total of 3 gives 1, which means collected as it was; a total of 6 would give 2.
        var times = Pass.battlePassTokenAmount.Value / 3;
        Assert.True(isMultiplied ? times > 1 : times == 1);
        // The list must hold the place exactly once, so a second logged payment fails the test
        // just as a missing one does.
        Assert.Equal(
            ["Normal_Block_coin_multiplier"],
            Logged("currency_receive", "location")
                .Where(static place => place is "Normal_Block_coin_multiplier")
        );
    }

    [Fact]
    public void What_was_in_a_block_outlives_a_power_cut_and_comes_once()
    {
        using var season = new PlayedSeason(
            """
            "TokenBlockFrequency": 2, "TokenFromBlockMin": 3, "TokenFromBlockMax": 3
            """
        );
        season.Game.Player.WaitForQuietLevel();
        Move(season, 2);
        // Taken before the block is opened, so that the coins which come with it show up as a
        // rise.
        var coins = CurrencyService.GetGoldCurrencyBalance();
        TokenBlocks[0].isClickedBlock = true;
        Assert.True(
            season.Game.Player.WaitFor(static () =>
                ModalService.Instance.HasPopup<TokenBlockPopup>()
            )
        );
        season.Game.Player.Wait(1);
        // The first cut shows that the contents arrive although nobody pressed a button. The
        // second shows that they aren't handed out again: the tokens must still be 3, not 6.
        for (var cut = 0; cut < 2; cut++)
        {
            season.Game.Crash();
            season.WaitForStart();
            season.Game.Player.WaitForQuietLevel();
            Assert.Equal(3, Pass.battlePassTokenAmount.Value);
            Assert.True(CurrencyService.GetGoldCurrencyBalance() > coins);
            Assert.Empty(TokenBlocks);
        }
    }

    [Fact]
    public void In_some_seasons_each_new_level_brings_tokens()
    {
        // Token blocks and the daily reward are switched off, which leaves the finished level as
        // the source of the 5 tokens.
        using var season = new PlayedSeason(
            """
            "ReceiveTokensFromLevelComplete": true, "TokenFromLevelComplete": 5,
            "SpawnTokenBlocks": false, "ReceiveTokensFromDailyReward": false
            """
        );
        Win(season.Game);
        // The power goes while the popup shows what was won.
        season.Game.Crash();
        season.WaitForStart();
        Assert.Equal(5, Pass.battlePassTokenAmount.Value);
        Win(season.Game);
        season.Game.Player.Wait(5);
        // The coins that the button offers come, too.
        var (coins, offered) = (
            CurrencyService.GetGoldCurrencyBalance(),
            PlayedGame.World.levelEndCurrency.Value
        );
        season.Game.Player.GoOn();
        season.Game.Player.WaitForLevel();
        // Five from the level before the crash and five from this one. More than 10 would mean
        // that the restart had paid the first level twice.
        Assert.Equal(10, Pass.battlePassTokenAmount.Value);
        Assert.Equal(coins + offered, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void Tokens_of_a_level_come_though_the_game_is_closed_over_its_last_rank()
    {
        using var season = new PlayedSeason(
            """
            "ReceiveTokensFromLevelComplete": true, "TokenFromLevelComplete": 5,
            "SpawnTokenBlocks": false, "ReceiveTokensFromDailyReward": false
            """
        );
        season.Game.Player.WaitForQuietLevel();
        season.Game.ClearUntil(1);
        // With one block left and the bar just short of full, the end of the level also brings a
        // new rank. Its popup is then open when the game closes, which the check below makes sure
        // of.
        PlayedGame.World.ReplaceCurrentUserLevelBarProgress(0.999f);
        season.Game.ClearUntil(0);
        season.Game.Player.Wait(0.5);
        Assert.True(ModalService.Instance.HasPopup<NormalLevelUpPopupView>());
        season.Game.Restart();
        season.WaitForStart();
        Assert.Equal(5, Pass.battlePassTokenAmount.Value);
    }

    /// <summary>Up to the popup at the end, past whatever a rank brings on the way.</summary>
    static void Win(PlayedGame played)
    {
        played.Player.WaitForQuietLevel();
        played.ClearUntil(0);
        // GoOn is called for its effect: it presses past a popup on the way, and "&& false" keeps
        // that press from ending the wait. Only the skin track popup does that. Once the level
        // counts as complete nothing more is pressed, so the popup isn't closed by accident.
        Assert.True(
            played.Player.WaitFor(() =>
                ModalService.Instance.HasPopup<SkinTrackPopup>()
                || (!PlayedGame.World.isLevelComplete && played.Player.GoOn() && false)
            )
        );
    }

    [Fact]
    public void A_counter_shows_how_they_arrive()
    {
        // The steps follow from these costs. 5 + 30 tokens make 35; level 1 takes 10 and level 2
        // takes 20, which leaves 5 towards the 30 of the third. The 4 that come later make it 9.
        using var season = new PlayedSeason(
            """
            "Levels": [{ "LevelUpCost": 10 }, { "LevelUpCost": 20 }, { "LevelUpCost": 30 }]
            """
        );
        var player = season.Game.Player;
        player.WaitForQuietLevel();
        season.GiveTokens(5);
        player.Wait(5);
        season.GiveTokens(30);
        // Level and tokens, one step after the other.
        Assert.True(
            player.WaitFor(() => player.FindText("10") != null && player.FindText("1") != null)
        );
        Assert.True(
            player.WaitFor(() => player.FindText("20") != null && player.FindText("2") != null)
        );
        // What comes while the counter still stands is counted there, too.
        player.Wait(2);
        season.GiveTokens(4);
        Assert.True(player.WaitFor(() => player.FindText("9") != null));
        // The text has to vanish again, which shows that the counter goes away by itself.
        Assert.True(player.WaitFor(() => player.FindText("9") == null));
    }
}
