/*
 * Checks the rules of the colour, fire, letter, match, pair and race modes by playing them in a
 * real session. Most tests call Begin, which prepares the save, opens the session and starts the
 * mode through a player that knows how to play it well or badly. They then step frames or wait
 * game time and read the result from the shared contexts. Revive takes the second chance after a
 * loss. Tests of the letter deal and the word lists call that code directly, without a mode.
 */
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.League.Rewards;
using Tormel.Game.Features.League.Week;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Features.Modes.LetterBlocks;
using Tormel.Game.Features.Modes.MatchBlocks;
using Tormel.Game.Features.Modes.Race;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Scenes.Modes;
using Xunit;

namespace Tormel.Tests.Modes;

/// <summary>What is peculiar to each mode: when it takes a step, when it is lost, and what a second chance brings.</summary>
public sealed class ModeRulesTests : IDisposable
{
    /// <summary>
    /// Stays null in a test that opens no session, which is why Dispose checks for it.
    /// </summary>
    PlayedGame? game;

    PlayedGame played
    {
        get => game!;
        set => game = value;
    }

    static GameContext World => PlayedGame.World;
    static GameModeContext Mode => Contexts.sharedInstance.gameMode;

    T Begin<T>(T player, int level = 4)
        where T : ModePlayer
    {
        var store = PlayedGame.At(200);
        // The save is prepared before the session opens on it, so the game starts with what the
        // player has learned. The main-track level must then be up before the mode is started over
        // it.
        player.Learn(store);
        played = new(store);
        ModePlayer.WaitForLevel(played.Player);
        player.Begin(played.Player, level);
        return player;
    }

    public void Dispose() => game?.Dispose();

    /// <summary>Takes the short break that the popup offers first.</summary>
    void Revive(Func<bool> isOver)
    {
        var player = played.Player;
        Assert.True(player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
        // Lets the popup settle before the biggest button is looked up and tapped at its place.
        player.Wait(2.5);
        player.Tap(player.FindBiggestButton()!.Value);
        // The loss must be lifted within 15 seconds, the time the break may take. The caller names
        // the flag, since a race has its own for running out of time.
        Assert.True(player.WaitFor(() => !isOver(), 15));
        player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi);
    }

    /// <summary>The first levels explain their mode, and can be won after that.</summary>
    [Theory]
    [InlineData("Contagious", 0, "CONTAGIOUS_FIREMODETUTORIAL_TUTORIAL_SEEN")]
    [InlineData("PairMode", 0, "PAIRMODE_PAIRMODEMATCHTUTORIAL_TUTORIAL_SEEN")]
    [InlineData("PairMode", 1, "PAIRMODE_PAIRMODEBOMBTUTORIAL_TUTORIAL_SEEN")]
    public void Whoever_follows_the_hand_learns_a_mode(string mode, int level, string seen)
    {
        // The save is left without Learn, so the tutorials are still to come.
        var store = PlayedGame.At(200);
        played = new(store);
        ModePlayer.WaitForLevel(played.Player);
        var player = ModePlayer.All.Single(player => player.ModeId == mode);
        player.Begin(played.Player, level);
        played.Player.WaitForQuietLevel();
        // The flag is written only once the tutorial has been gone through, so it shows that
        // following the hand was enough.
        Assert.Equal(1, store.GetInt(seen));
        Assert.True(player.Win(played.Player));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Colours_are_lost_with_the_last_move_and_five_more_can_be_had()
    {
        var player = Begin(new ColorPlayer());
        // Kept because the remaining count runs down to 0, while the used count rises to this
        // limit.
        var limit = World.colorModeMoveCount.Value;
        Assert.True(player.Lose(played.Player));
        Assert.Equal(
            (limit, 0),
            (World.colorModeUsedMovesCount.Value, World.colorModeMoveCount.Value)
        );
        Revive(static () => World.isLevelFailed);
        Assert.Equal(5, World.colorModeMoveCount.Value);
        // The five extra moves are used up too. The used count goes on from the first loss and is
        // not reset, so it ends at limit + 5.
        Assert.True(player.Lose(played.Player));
        Assert.Equal(limit + 5, World.colorModeUsedMovesCount.Value);
        // Two losses must not advance the saved level.
        Assert.Equal(4, ColorLevel);

        while (!World.isLevelComplete)
        {
            // The limit may run out again on the way to the win, and each time the second chance
            // is taken.
            if (World.isLevelFailed)
                Revive(static () => World.isLevelFailed);
            player.PlayWell();
            played.Step(2);
        }
        // Others may still leave after the win.
        played.ClearUntil(PlayedGame.Left - 3);
        // The index rises by one for the win, from 4 to 5, and the blocks that leave afterwards
        // must not raise it again.
        Assert.Equal(5, ColorLevel);
    }

    /// <summary>
    /// Builds a new reader at each call, so the tests compare what is saved at that moment. With
    /// nothing saved it gives 0.
    /// </summary>
    static int ColorLevel => new Saved<int>("COLOR_MODE_LEVEL_INDEX", 0).Value;

    [Fact]
    public void The_moves_of_one_mode_are_no_limit_in_the_next()
    {
        Begin(new MatchPlayer());
        // Leaves the match mode with two moves to go. If that count lived on, the fire level could
        // be lost after two taps, though fire has no such limit.
        Mode.ReplaceGameModeRemainingMoves(2);
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
        played.Player.WaitForQuietLevel();
        var player = new FirePlayer();
        player.Begin(played.Player, 4);
        Assert.True(player.Win(played.Player));
        Assert.False(World.isLevelFailed);
    }

    [Fact]
    public void Fire_breaks_out_with_the_first_tap_and_spreads_every_few_taps_after_a_while()
    {
        var player = Begin(new FirePlayer());
        var burning = World.GetGroup(GameMatcher.ContagiousBlock);
        var seen = new List<int>();
        var (every, most) = (
            Configs.ContagiousMode.ContagiousBlockTriggerFrequency,
            Configs.ContagiousMode.MaxSpreadPerTurn
        );
        // The list counts from zero, so the entry at n - 1 holds the fires after tap n. With a
        // frequency of 5, one block burns through taps 1 to 9, the first spread comes at tap 10,
        // the count holds through 14, and the second spread comes at 15. Each spread adds at least
        // one block and at most the configured number.
        for (var taps = 1; taps <= 3 * every; taps++)
        {
            player.PlayWell();
            played.Step(3);
            seen.Add(burning.Count);
        }
        var (first, second) = (seen[2 * every - 1], seen[3 * every - 1]);
        Assert.All(seen[..(2 * every - 1)], static count => Assert.Equal(1, count));
        Assert.InRange(first, 2, 1 + most);
        Assert.All(seen[(2 * every)..(3 * every - 1)], count => Assert.Equal(first, count));
        Assert.InRange(second, first + 1, first + most);
        // Every tap of the player earns one, so the income equals the number of taps.
        Assert.Equal(3 * every, Mode.totalGameModeIncome.Value);
    }

    [Fact]
    public void A_tap_feeds_the_fire_only_if_the_block_moves()
    {
        var player = Begin(new FirePlayer());
        // A block with no room at all: the tap must neither count nor light the first fire.
        Press(static room => room == 0);
        Assert.Equal(0, World.contagiousModeTotalInputCount.Value);
        Assert.Empty(World.GetGroup(GameMatcher.ContagiousBlock));

        var taps = 0;
        // Looks for a block that can move but not far enough to leave. While there is none, the
        // player makes a good move to change the pile, and each of those counts as one tap. The
        // final press adds one more, hence taps + 1 below.
        for (; !Press(static room => room is > 0 and < BlockService.MoveOutThreshold); taps++)
        {
            player.PlayWell();
            played.Step(3);
        }
        Assert.Equal(taps + 1, World.contagiousModeTotalInputCount.Value);

        // Taps the first block whose free distance fits, and tells whether there was one. When
        // none fits nothing is tapped, though the frames still pass.
        bool Press(Predicate<int> hasRoom)
        {
            var block = BlockService.BlockGroup.FirstOrDefault(block =>
                block.hasMoveDirection
                && hasRoom(
                    BlockService.GetMaximumMoveDistance(
                        block,
                        BlockService.GetWorldMoveDirection(block)
                    )
                )
            );
            block?.isClickedBlock = true;
            played.Step(3);
            return block != null;
        }
    }

    [Fact]
    public void Words_begin_anew_after_a_wrong_letter_and_a_finished_level_takes_no_more()
    {
        var player = Begin(new LetterPlayer());
        var lives = LivesFeatureService.GetLives("LetterBlocks");
        player.PlayWell();
        played.Step(3);
        player.PlayWell();
        played.Step(3);
        // Two right letters are in, so the fall to 0 after the wrong one can be seen.
        Assert.Equal(2, World.letterBlocksCurrentWord.Progress);
        player.PlayBadly();
        played.Step(3);
        Assert.Equal(
            (0, LetterBlockStatus.IncorrectInput, lives - 1),
            (
                World.letterBlocksCurrentWord.Progress,
                World.letterBlocksCurrentWord.Status,
                LivesFeatureService.GetLives("LetterBlocks")
            )
        );
        // Reads the current word anew each round, because it changes as words are completed. The
        // loop ends when a word stands complete and no other has taken its place.
        while (
            World.letterBlocksCurrentWord is var current && current.Progress < current.Word.Length
        )
        {
            player.PlayWell();
            played.Step(2);
        }
        // The word is done but the win is not yet declared. A tap in this gap must not disturb it.
        Assert.False(World.isLevelComplete);
        BlockService.BlockGroup.First().isClickedBlock = true;
        played.Step(40);
        Assert.True(World.isLevelComplete);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Letters_are_strewn_between_those_of_the_words()
    {
        // CAT and BIRD have 7 letters and the deal 10, so 3 strewn letters are left over. They
        // fall on places 3, 7 and 9, which are blanked here because they are random. The word
        // letters keep their order around them.
        var letters = LetterDeal.Deal(["CAT", "BIRD"], 10, 8, new RandomService(1));
        Assert.Equal(
            "CAT BIR D ",
            string.Concat(letters.Select((c, i) => i is 3 or 7 or 9 ? ' ' : c))
        );
        List<string> words = ["TEN", "FIVE", "SEVEN"];
        // The three words need 3 + 4 + 5 = 12 letters, one more than the 11 on offer. The last
        // word is dropped from the caller's own list, and the deal is still filled up to 11.
        Assert.Equal(11, LetterDeal.Deal(words, 11, 8, new RandomService(1)).Length);
        Assert.Equal(["TEN", "FIVE"], words);
    }

    [Theory]
    [InlineData("English", 600)]
    [InlineData("German", 400)]
    [InlineData("French", 400)]
    public void Every_language_has_words_for_all_levels(string language, int least)
    {
        played = new();
        var words = LetterBlocksWordData.Load(language);
        // The range starts at 3 and has 5 entries, so words of 3 to 7 letters are counted.
        Assert.True(Enumerable.Range(3, 5).Sum(length => words.OfLength(length).Count) >= least);
        // For each arrangement the drawn words must fill exactly the number of characters the
        // level states, or blocks and letters would not match.
        foreach (var level in Configs.LetterBlocks.WordArrangementInLevels)
            Assert.Equal(
                level.NumberOfCharacters,
                words.Draw(level.Words, new RandomService(2)).Sum(word => word.Length)
            );
        // Asks for lengths 0 to 11, wider than allowed, so that a word that is too short or too
        // long is found too, as is one with an accent or a small letter.
        Assert.All(Enumerable.Range(0, 12).SelectMany(words.OfLength), word =>
            Assert.Matches("^[A-Z]{3,7}$", word)
        );
    }

    [Fact]
    public void Three_of_a_kind_meet_in_the_row_and_the_others_close_up()
    {
        Begin(new MatchPlayer());
        // Takes only blocks that can leave now, so every tap sends one to the row. The kinds are
        // fixed at this point, before any tap.
        var free = BlockService
            .BlockGroup.Where(BlockService.CanLeave)
            .ToLookup(static block => block.matchBlockBlockTypeId.Value);
        var three = free.First(static kind => kind.Count() >= 3).Take(3).ToArray();
        var other = free.First(kind => kind.Key != KindOf(three[0])).First();
        foreach (var block in (GameEntity[])[three[0], three[1], other])
            Land(block);
        // Two of a kind stand on places 0 and 1, and the stranger lands behind them on 2.
        Assert.Equal([0, 1, 2], [TileOf(three[0]), TileOf(three[1]), TileOf(other)]);

        three[2].isClickedBlock = true;
        // Short enough to catch the third block still on its way. Its place beside its kind is
        // already given, 2, and the stranger has moved on to 3.
        played.Player.Wait(0.6);
        Assert.Equal([2, 3], [TileOf(three[2]), TileOf(other)]);
        Assert.True(three[2].isMatchBlockMoving);
        played.Player.Wait(0.8);
        // With the three gone, the stranger closes up from place 3 to 0.
        Assert.Equal(0, TileOf(other));
        Assert.All(three, static block => Assert.False(block.isMatchBlockPicked));

        void Land(GameEntity block)
        {
            block.isClickedBlock = true;
            played.Player.Wait(0.7);
        }
    }

    static int KindOf(GameEntity block) => block.matchBlockBlockTypeId.Value;

    /// <summary>Which place of the row it has, from the left.</summary>
    static int TileOf(GameEntity block) =>
        (int)block.view.Value.Node.Parent!.LocalPosition.X + Configs.TormelMatchBlock.TileCount / 2;

    [Fact]
    public void The_last_move_is_still_made_and_counts_for_the_league()
    {
        Begin(new MatchPlayer());
        var moves = World.leaderboardTotalMoveAmount.Value;
        Mode.ReplaceGameModeRemainingMoves(1);
        // Lets the game take in the changed count before the last block is tapped.
        played.Step(2);
        var last = BlockService.BlockGroup.First(BlockService.CanLeave);
        last.isClickedBlock = true;
        Assert.True(played.Player.WaitFor(static () => World.isLevelFailed, 3));
        // The move that used up the count is still carried out, and it counts for the league as
        // well.
        Assert.True(last.isMatchBlockPicked);
        Assert.Equal(moves + 1, World.leaderboardTotalMoveAmount.Value);
        var late = BlockService.BlockGroup.First(BlockService.CanLeave);
        // Tapped after the loss, so it must stay in the pile. The same block is tapped again after
        // the revival and must then be picked, which shows that the early tap did it no harm.
        late.isClickedBlock = true;
        played.Step(3);
        Assert.False(late.isMatchBlockPicked);
        Revive(static () => World.isLevelFailed);
        Assert.Equal(Configs.TormelMatchBlock.RetryMoveCount, Mode.gameModeRemainingMoves.Value);
        late.isClickedBlock = true;
        played.Step(3);
        Assert.True(late.isMatchBlockPicked);
    }

    [Fact]
    public void A_last_move_that_completes_three_of_a_kind_empties_the_row_first()
    {
        Begin(new MatchPlayer());
        List<GameEntity> row = [];
        while (row.Count < 6)
        {
            // Takes no kind a third time, so nothing is cleared and six blocks really lie in the
            // row.
            var next = BlockService
                .BlockGroup.Where(BlockService.CanLeave)
                .First(block => row.Count(other => KindOf(other) == KindOf(block)) < 2);
            row.Add(next);
            next.isClickedBlock = true;
            played.Player.Wait(0.7);
        }
        Mode.ReplaceGameModeRemainingMoves(1);
        // The seventh block completes three of a kind with the last move. The row must be cleared
        // before the loss is judged, so the popup is the one for spent moves and not the one for a
        // full row.
        BlockService
            .BlockGroup.First(block =>
                BlockService.CanLeave(block)
                && row.Count(other => KindOf(other) == KindOf(block)) == 2
            )
            .isClickedBlock = true;
        Assert.True(
            played.Player.WaitFor(
                static () => ModalService.Instance.HasPopup<MatchBlockMovesLevelFailPopup>(),
                5
            )
        );
    }

    [Fact]
    public void A_full_row_goes_back_into_the_pile_with_its_moves()
    {
        var player = Begin(new MatchPlayer());
        var all = PlayedGame.Left;
        Assert.True(player.Lose(played.Player));
        // Seven blocks fill the row and lose the level.
        Assert.Equal(all - 7, PlayedGame.Left);
        var moves = Mode.gameModeRemainingMoves.Value;
        Revive(static () => World.isLevelFailed);
        // The blocks need these frames to return. All seven are then back in the pile, and their
        // seven moves are given back too.
        played.Step(60);
        Assert.Equal((all, moves + 7), (PlayedGame.Left, Mode.gameModeRemainingMoves.Value));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_fuse_burns_only_in_play_and_the_next_bomb_takes_its_time()
    {
        Begin(new PairPlayer());
        var bombs = World.GetGroup(GameMatcher.PairModeBombBlock);
        Assert.Equal(1, bombs.Count);
        played.Player.Wait(4);
        var popup = World.Open<GameModeQuitWarningPopup>();
        // The time is read a second after the popup opens, so the pause has surely set in. Five
        // more seconds must then leave it unchanged within 0.1.
        played.Player.Wait(1);
        var left = World.pairModeBombLeftTime.Value;
        played.Player.Wait(5);
        Assert.Equal(left, World.pairModeBombLeftTime.Value, 0.1f);
        popup.isDestroyed = true;
        played.Player.Wait(1);

        var bomb = bombs.First();
        var twin = BlockService.BlockGroup.First(block =>
            block != bomb && block.pairImageMaterial.Value == bomb.pairImageMaterial.Value
        );
        // Both blocks of the pair are tapped in the same frame, which takes the bomb away with its
        // twin.
        bomb.isClickedBlock = twin.isClickedBlock = true;
        // No bomb after 7.5 seconds and one after 8.5, so the next comes in between. It must then
        // still burn after 19 seconds and lose the level within the 2 that follow.
        played.Player.Wait(7.5);
        Assert.Equal(0, bombs.Count);
        played.Player.Wait(1);
        Assert.Equal(1, bombs.Count);
        played.Player.Wait(19);
        Assert.False(World.isLevelFailed);
        played.Player.Wait(2);
        Assert.True(World.isLevelFailed);
    }

    [Fact]
    public void A_race_is_counted_down_and_whoever_leads_at_its_end_has_won()
    {
        var player = Begin(new RacePlayer());
        var steps = new List<string>();
        // Goes frame by frame so that no number is missed. A number stays on screen for many
        // frames, so it is only added when it differs from the last one.
        while (!Mode.isPvpModeTimerActive)
        {
            foreach (var step in (string[])["3", "2", "1"])
                if (steps.LastOrDefault() != step && played.Player.FindText(step) != null)
                    steps.Add(step);
            played.Step();
        }
        Assert.Equal(["3", "2", "1"], steps);
        // The others begin a moment before the clock.
        played.Player.Wait(0.4);
        Assert.NotNull(played.Player.FindText("01:00"));
        played.Player.Wait(1.2);
        Assert.NotNull(played.Player.FindText("00:59"));
        Assert.Equal(3, Mode.pvpModeScoreboard.Value.Count);

        // Stops with three blocks left, so the race is not won by clearing the level and the clock
        // has to decide it.
        while (PlayedGame.Left > 3 && !World.isLevelComplete)
        {
            player.PlayWell();
            played.Step(2);
        }
        Assert.Equal(Mode.pvpModePlayerParticipant.Value, Mode.pvpModeScoreboard.Value[0]);
        // Nobody plays on, so the time runs out.
        Assert.True(played.Player.WaitFor(static () => World.isLevelComplete, 70));
        // The leader wins when the time is up, and is not offered more of it.
        Assert.False(ModalService.Instance.HasPopup<PvpModeTimeOutPopup>());
    }

    [Fact]
    public void Who_is_behind_when_the_time_is_up_can_have_more_and_a_new_race_runs_as_well()
    {
        Begin(new RacePlayer());
        // The player makes no move, so the others are ahead when the time runs out.
        Assert.True(played.Player.WaitFor(static () => Mode.isPvpModeTimerActive));
        Assert.True(played.Player.WaitFor(static () => Mode.isPvpLevelTimeOut, 70));
        Assert.True(Mode.pvpModeScoreboard.Value[0].Score > 0);
        Revive(static () => Mode.isPvpLevelTimeOut);
        // The second chance puts 15 seconds on the clock, and the others must go on scoring in
        // them.
        Assert.NotNull(played.Player.FindText("00:15"));
        var score = Mode.pvpModeScoreboard.Value[0].Score;
        played.Player.Wait(8);
        Assert.True(Mode.pvpModeScoreboard.Value[0].Score > score);

        GameModeManagementService.RestartGameMode();
        // Waits for the old clock to stop first. Otherwise the wait for the new one would be met
        // by the race that is just being left.
        Assert.True(played.Player.WaitFor(static () => !Mode.isPvpModeTimerActive));
        ModePlayer.WaitForLevel(played.Player);
        Assert.True(played.Player.WaitFor(static () => Mode.isPvpModeTimerActive));
        played.Player.Wait(8);
        Assert.True(Mode.pvpModeScoreboard.Value[0].Score > 0);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_right_letter_counts_at_once_after_a_wrong_one()
    {
        var player = Begin(new LetterPlayer());
        player.PlayBadly();
        // Only four frames pass after the wrong letter, so the right one arrives while the mistake
        // may still be showing.
        played.Step(4);
        player.PlayWell();
        played.Player.Wait(1);
        Assert.Equal(1, World.letterBlocksCurrentWord.Progress);
        var tiles = new List<LetterTile>();
        foreach (var root in played.Game.Host.Interface.Roots)
            root.CollectInChildren(tiles);
        // The first tile must be done and the second next, so the display agrees with the progress
        // of 1.
        Assert.Equal(
            [LetterTileState.Done, LetterTileState.Next],
            tiles.Take(2).Select(static tile => tile.State)
        );
    }

    [Fact]
    public void A_race_that_leads_to_the_next_league_shows_it_before_it_ends()
    {
        var player = Begin(new RacePlayer());
        Assert.True(World.isLeaderboardInitialized);
        // Sets the standing directly, so that this one win is enough to leave the league. The two
        // move amounts are equal, so no earlier gain is waiting to be shown.
        World.ReplaceLeaderboardCurrentRank(150);
        World.ReplaceLeaderboardPreviousMoveAmount(9000);
        World.ReplaceLeaderboardTotalMoveAmount(9000);
        Assert.True(played.Player.WaitFor(static () => Mode.isPvpModeTimerActive));
        Assert.True(player.Win(played.Player));
        Assert.True(
            played.Player.WaitFor(
                () =>
                    !played.Player.GoOn()
                    && ModalService.Instance.HasPopup<LeaderboardRewardPopup>(),
                40
            )
        );
        // The mode must still be active under the reward, and ends only when the player has gone
        // on from it.
        Assert.True(Mode.hasActiveMode);
        Assert.True(played.Player.WaitFor(() => !played.Player.GoOn() && !Mode.hasActiveMode, 20));
        Assert.Equal(LeaderboardLeagueType.Silver, World.leaderboardCurrentLeague.Value);
        Assert.Empty(played.Errors);
    }
}
