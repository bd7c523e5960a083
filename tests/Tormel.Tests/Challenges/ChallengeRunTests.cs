using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.Challenges.Choosing;
using Tormel.Game.Features.Challenges.Daily;
using Tormel.Game.Features.Challenges.Ending;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Main.Dock;
using Tormel.Scenes;
using Xunit;
using static Tormel.Game.Features.Challenges.Levels.ChallengeState;
using static Tormel.Tests.Challenges.ChallengePlay;

namespace Tormel.Tests.Challenges;

/// <summary>From the dock through a challenge and back, as a player does it.</summary>
public sealed class ChallengeRunTests
{
    static GameContext World => PlayedGame.World;

    static bool IsListOpen => ModalService.Instance.HasModal<ChallengesScreen>();

    static int Coins => CurrencyService.GetGoldCurrencyBalance();

    [Fact]
    public void A_challenge_is_bought_lost_helped_on_and_won()
    {
        using var played = Start(levels: 13);
        var player = played.Player;
        Get(0).ReplaceChallengeState(Completed);
        CurrencyService.AddGoldCurrency(100);
        played.Step(2);
        var price = Get(1).challengeCosts.Value;

        Assert.True(player.Press("Challenges"));
        Assert.True(player.WaitFor(() => player.FindButton("Unlock") != null));
        var place = player.FindButton("Unlock")!.Value;
        player.Tap(place);
        Assert.Equal(100 - price, Coins);
        // The second half of a double click means nothing.
        player.Tap(place);
        player.Wait(0.6);
        Assert.False(ChallengesService.IsPlaying);
        Assert.True(player.Press("Play"));
        Assert.True(player.WaitFor(() => ChallengesService.IsPlaying));
        Assert.True(player.WaitForLevel());

        played.ClearUntil(3);
        World.ReplaceChallengeRemainingMoves(1);
        PlayedGame.ClickFreeBlock();
        Assert.True(player.WaitFor(() => player.FindText("No moves left") != null));
        Assert.True(player.Press("+5 moves"));
        Assert.True(player.WaitFor(() => Moves == 5 && !ModalService.Instance.HasAnyModalUi));
        Assert.Equal((Failed, 2), (Get(1).challengeState.Value, PlayedGame.Left));

        Assert.True(player.ClearLevel());
        Assert.True(player.Press("Collect", 10));
        Assert.True(player.WaitFor(() => IsListOpen && LevelService.IsMainTrack));
        Assert.Equal(Completed, Get(1).challengeState.Value);
        Assert.Equal(100 - price + Get(1).challengeReward.Value, Coins);
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void More_moves_that_are_taken_with_the_last_one_save_the_challenge(int steps)
    {
        using var played = Start();
        played.Begin(4);
        World.ReplaceChallengeRemainingMoves(2);
        played.Player.Wait(1);
        var button = played.Player.FindBiggestButton(Player.OffersBreak)!.Value;
        World.ReplaceChallengeRemainingMoves(1);
        PlayedGame.ClickFreeBlock();
        played.Step(steps);
        played.Player.Tap(button);
        played.Player.Wait(8);
        Assert.Equal((5, false), (Moves, World.isLevelFailed));
    }

    [Fact]
    public void A_lost_challenge_begins_again_or_is_left()
    {
        using var played = Start();
        var player = played.Player;
        played.Begin(4);
        var (blocks, moves) = (PlayedGame.Left, Moves);
        played.ClearUntil(blocks - 3);
        World.ReplaceChallengeRemainingMoves(0);
        Assert.True(player.Press("Try again", 10));
        Assert.True(player.WaitFor(() => (PlayedGame.Left, Moves) == (blocks, moves)));
        Assert.True(player.WaitForLevel());

        World.ReplaceChallengeRemainingMoves(0);
        player.WaitFor(() => player.FindText("No moves left") != null);
        player.Wait(1);
        played.Game.Host.Keyboard.Press(Key.Escape);
        Assert.True(player.WaitFor(() => IsListOpen && LevelService.IsMainTrack));
    }

    [Fact]
    public void Escape_leads_to_the_way_out_and_Enter_takes_it()
    {
        using var played = Start();
        played.Begin(4);
        var left = PlayedGame.Left;
        foreach (var _ in (int[])[1, 2, 3])
            played.Player.Strike(Key.Escape);
        played.Player.Wait(1);
        Assert.Equal((true, left), (ChallengesService.IsPlaying, PlayedGame.Left));
        played.Player.Strike(Key.Enter);
        Assert.True(played.Player.WaitFor(() => IsListOpen && LevelService.IsMainTrack));
        Assert.Equal(Failed, Get(4).challengeState.Value);
    }

    [Fact]
    public void Who_looks_at_another_list_still_wins_the_challenge_that_is_played()
    {
        using var played = Start(completed: 12);
        played.Begin(0, ChallengeCategory.Timed);
        World.ReplaceCurrentChallengeCategory(ChallengeCategory.Normal);
        played.ClearUntil(0);
        Assert.True(played.Player.WaitFor(static () => World.isLevelComplete));
        played.Step(2);
        Assert.Equal(
            Completed,
            World.GetEntityWithChallengeLevel(0, ChallengeCategory.Timed)!.challengeState.Value
        );
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void The_chosen_tab_leads_from_a_group_back_to_all_of_them()
    {
        using var played = Start(completed: 12);
        var player = played.Player;
        Assert.True(player.Press("Challenges"));
        Assert.True(player.Press("Challenges 1 – 10"));
        player.Wait(1);
        Assert.Null(player.FindText("Challenges 11 – 20"));
        Assert.True(player.Press("Moves"));
        player.Wait(1);
        Assert.NotNull(player.FindText("Challenges 11 – 20"));
    }

    [Fact]
    public void A_day_counts_moves_and_time_and_gets_more_of_what_ran_out()
    {
        using var played = Start(levels: 60);
        var player = played.Player;
        var pile = DailyChallengeService.GetMonthData()[0].DailyChallenges[0].Level.Blocks;
        World.ReplaceCurrentDailyChallengeLevel(
            new() { Blocks = pile[..40] },
            new(TimePerBlockMultiplier: 3.2f, MovesPerBlockMultiplier: 1.5f)
        );
        World.ReplaceLastDailyChallengePlayedMetadata(DailyChallengeService.Today, "", "", 1);
        played.Begin(DailyChallengeService.Challenge, ChallengeCategory.DailyChallenges);
        Assert.Equal((60, 128f), Left);
        ClickHeldBlock();
        played.Step(3);
        Assert.Equal(59, Left.Moves);

        World.ReplaceChallengeRemainingMovesAndTime(0, 0.1f);
        Assert.True(
            player.WaitFor(() => ModalService.Instance.HasPopup<DailyChallengeFailPopup>())
        );
        var start = player.Frame;
        Assert.True(player.WaitFor(() => player.FindButton("More of both") != null));
        Assert.NotNull(player.FindText("No moves, no time"));
        Assert.True(player.WaitFor(() => player.FindButton("No, thanks") != null));
        Assert.Equal(3.9, (player.Frame - start) * Host.StepSeconds, 0.1);

        Assert.True(player.Press("More of both"));
        Assert.True(player.WaitFor(static () => !World.isLevelFailed));
        Assert.Equal(3, Left.Moves);
        Assert.Equal(15.1, Left.Time, Host.StepSeconds + 0.001);
    }

    static (int Moves, float Time) Left =>
        World.challengeRemainingMovesAndTime is var left ? (left.Moves, left.Time) : default;

    [Fact]
    public void The_level_of_the_main_track_waits_as_it_was_left()
    {
        using var played = Start(levels: 30);
        played.ClearUntil(PlayedGame.Left - 4);
        ClickHeldBlock();
        played.Player.Wait(1);
        var (blocks, moves) = (PlayedGame.Left, Moves);
        played.Begin(1);
        PlayedGame.ClickFreeBlock();
        played.Step(4);
        DockButtons.Get(ButtonType.Home).Open();
        played.Step(3);
        played.Player.WaitForLevel();
        Assert.Equal((blocks, moves), (PlayedGame.Left, Moves));
        played.Begin(1);
        played.Restart();
        played.Player.WaitForLevel();
        Assert.Equal((blocks, moves), (PlayedGame.Left, Moves));
    }
}
