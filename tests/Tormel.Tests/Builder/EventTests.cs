using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Stage;
using Tormel.Scenes.Builder;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>Boards that are open for a few days.</summary>
public sealed class EventTests
{
    static readonly TimeSpan untilOpen = TimeSpan.FromHours(12.1);

    static BrisquellContext Builder => OpenBoard.Builder;

    [Theory]
    [InlineData(3, 38)]
    [InlineData(1, 12)]
    [InlineData(0, 0)]
    public void The_share_of_prizes_is_a_round_number(int reached, int percent)
    {
        var prizes = Enumerable
            .Range(1, 8)
            .Select(static i => new TimedEventRewardConfig(
                i * 10,
                BrisquellCurrencyType.Ticket,
                "1"
            ));
        Assert.Equal(
            percent,
            new TimedEventConfig(null!, "", "", 0, 0, [.. prizes]).PercentReached(reached * 10 + 5)
        );
    }

    [Fact]
    public void Each_prize_is_paid_once()
    {
        using var board = new OpenBoard(level: 6);
        var (coins, stamina) = (OpenBoard.Coins, Stamina);
        Assert.Equal(2, PrizesFor(70));
        Assert.Equal(coins + 150, OpenBoard.Coins);
        Assert.Equal(stamina + 20, Stamina);
        Assert.Equal(70, Builder.timedEvent.PointsClaimed);
        board.Crash();
        Assert.Equal(0, PrizesFor(129));
        Assert.Equal(1, PrizesFor(130));

        int PrizesFor(int points)
        {
            board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
            Builder.ReplacePlayerEventPoints(points);
            board.Game.Step(1);
            return OpenBoard
                .Contexts.game.GetGroup(GameMatcher.GameUiIgnoreModal)
                .GetEntities()
                .Count(static popup => !popup.isDestroyed);
        }
    }

    [Fact]
    public void An_event_ends_under_the_player()
    {
        using var board = new OpenBoard(level: 6);
        var home = Builder.loadedBoard.Value.SaveKey;
        board.Return(untilOpen);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        var first = Builder.timedEvent.Value;
        HudButtons.All.Single(static button => button.Icon == "fireworks").Open();
        board.Game.Player.Wait(1);
        Assert.True(board.Game.Player.Press("Let’s go"));
        board.Game.Player.WaitFor(
            static () => Builder is { hasLoadedBoard: true, loadedBoard.IsEvent: true },
            10
        );
        board.Game.Player.Wait(2);
        Builder.ReplacePlayerEventPoints(140);
        Builder.SetCurrency(BrisquellCurrencyType.Stamina, 4);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        Assert.True(Host.Current.Store.Has(first));

        board.Game.Game.Host.Clock.SetUtcNow(Host.Current.Clock.UtcNow.AddDays(3));
        board.Game.Player.WaitFor(
            () => Builder is { hasLoadedBoard: true } && Builder.loadedBoard.Value.SaveKey == home,
            10
        );
        Assert.False(Host.Current.Store.Has(first));
        Assert.Equal(100, Stamina);
        Assert.Equal(0, Builder.playerEventPoints.Value);
        Assert.NotEqual(first, Builder.timedEvent.Value);
        // After the prizes, and when the clouds on the way home have passed.
        Assert.True(board.Hand.PlayUntil(() => board.Game.Player.FindText("38%") != null, 40));
    }

    [Theory]
    [InlineData(1.2, true)]
    [InlineData(0.5, false)]
    public void An_event_ends_before_the_player_is_there(double left, bool goes)
    {
        using var board = new OpenBoard(level: 6);
        var home = Builder.loadedBoard.Value.SaveKey;
        board.Return(untilOpen);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        Builder.SetCurrency(BrisquellCurrencyType.Stamina, 140);
        HudButtons.All.Single(static button => button.Icon == "fireworks").Open();
        board.Game.Player.Wait(1);
        var end = DateTime.UnixEpoch.AddSeconds(Builder.timedEvent.EndTime);
        Host.Current.Clock.SetUtcNow(end.AddSeconds(-left));
        if (goes)
            Assert.True(board.Game.Player.Press("Let’s go"));
        board.Game.Player.Wait(6);
        Assert.False(ModalService.Instance.HasModal<TimedEventsProgressPopup>());
        Assert.Equal(home, Builder.loadedBoard.Value.SaveKey);
        // More than the tank holds was paid for.
        Assert.Equal(140, Stamina);
    }

    [Fact]
    public void Escape_leads_from_an_event_to_the_island_and_only_then_to_the_puzzle()
    {
        using var board = new OpenBoard(level: 6);
        var home = Builder.loadedBoard.Value.SaveKey;
        board.Hand.GoToEvent(Configs.BrisquellEvents.TimedEvents[0].Events[0].Board);
        board.Game.Player.Wait(1);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        // Some press twice.
        board.Game.Player.Strike(Key.Escape, Key.Escape);
        board.Game.Player.Wait(6);
        Assert.Equal(home, Builder.loadedBoard.Value.SaveKey);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        board.Game.Player.Strike(Key.Escape);
        board.Game.Player.Wait(1);
        Assert.False(BuilderPlayer.IsOnBoard);
    }

    [Fact]
    public void Who_presses_twice_meets_the_clouds_once()
    {
        using var board = new OpenBoard(level: 6);
        board.Hand.GoToEvent(Configs.BrisquellEvents.TimedEvents[0].Events[0].Board);
        board.Game.Player.Wait(1);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        var back = board.Game.Player.FindButton("Back")!.Value;
        board.Game.Player.Tap(back);
        board.Game.Player.Wait(0.1);
        board.Game.Player.Tap(back);
        board.Game.Player.Wait(0.5);
        List<Element> seen = [];
        foreach (var root in board.Game.Game.Host.Interface.Roots)
            root.CollectInChildren(seen);
        Assert.Single(seen, static element => element.Name == "cloud sweep");
    }

    /// <summary>Whoever comes once a week can play at each visit, and isn't told of what they couldn't see.</summary>
    [Fact]
    public void An_event_opens_while_the_player_is_there()
    {
        using var board = new OpenBoard(level: 6);
        for (var week = 0; week < 3; week++)
        {
            board.Return(TimeSpan.FromDays(7));
            AssertNoEndIsTold(board);
            var opens =
                DateTime.UnixEpoch.AddSeconds(Builder.timedEvent.StartTime)
                - Host.Current.Clock.UtcNow;
            Assert.InRange(opens.TotalMinutes, 0, 15);
        }
    }

    /// <summary>The popup would name the one that has ended since.</summary>
    [Fact]
    public void Who_left_before_hearing_of_an_end_isnt_told_after_the_next_one()
    {
        using var board = new OpenBoard(level: 6);
        Host.Current.Store.SetString(Builder.timedEvent.Value, "");
        // With something in the hand nothing opens.
        OpenBoard.Things().First().isInputSelected = true;
        board.Game.Game.Host.Clock.SetUtcNow(Host.Current.Clock.UtcNow.AddDays(5));
        board.Game.Player.Wait(1);
        Assert.False(ModalService.Instance.HasPopup<TimedEventsRecapPopup>());
        board.Return(TimeSpan.FromDays(7));
        AssertNoEndIsTold(board);
    }

    static void AssertNoEndIsTold(OpenBoard board)
    {
        for (var second = 0; second < 5; second++)
        {
            board.Game.Player.Wait(1);
            Assert.False(ModalService.Instance.HasPopup<TimedEventsRecapPopup>());
            board.Game.Player.GoOn();
        }
    }

    static int Stamina => (int)Builder.GetCurrency(BrisquellCurrencyType.Stamina);
}
