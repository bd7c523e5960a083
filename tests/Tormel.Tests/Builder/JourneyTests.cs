using System.Globalization;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Orders;
using Tormel.Scenes.Builder;
using Xunit;
using Xunit.Abstractions;

namespace Tormel.Tests.Builder;

/// <summary>Both worlds, from the first tap to the last wonder.</summary>
public sealed class JourneyTests(ITestOutputHelper output)
{
    const int LastBoard = 5;

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    /// <summary>Boards that lie behind the player.</summary>
    static int Done
    {
        get
        {
            var index = Game
                .Configs.BrisquellWorld.GetWorld(Builder.selectedWorld.Value)!
                .GetBoardIndex(Builder.selectedBoard.Value);
            return Builder.selectedWorld.Value * 3 + index;
        }
    }

    /// <summary>While the clouds drift the board that was finished is still there.</summary>
    static bool IsOver =>
        Done == LastBoard
        && Builder.hasLoadedBoard
        && Builder.loadedBoard.Value.SaveKey == Builder.selectedBoard.Value
        && BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)!.beaconOrder.Status
            == OrderStatus.Collected;

    static bool IsAsked =>
        Builder.hasLoadedBoard
        && BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)
            is { beaconOrder.Status: OrderStatus.Active };

    /// <summary>Never stuck, in about the pace that the tables were made for, and with the power going a hundred times.</summary>
    [Fact, Trait("Category", "Slow")]
    public void Both_worlds_can_be_played_to_their_end()
    {
        // Minutes that each board takes a player who is at it for an hour a day.
        int[] usual = [22, 44, 95, 48, 83, 158];
        const int kills = 100;
        using var game = new PlayedGame(PlayedGame.At(100));
        var random = new Random(7);
        var hand = Enter(game);
        var (frames, begun, board, killed) = (0L, 0L, 0, 0);
        var nextKill = 400;
        // When the wonder began to ask for things.
        var asked = 0L;
        for (var actions = 0; !IsOver; actions++)
        {
            var before = game.Player.Frame;
            hand.Act();
            frames += game.Player.Frame - before;
            var minutes = (frames - begun) / 3600;
            if (asked == 0 && IsAsked)
            {
                asked = minutes;
                output.WriteLine(
                    $"  asked after {minutes} minutes, level {Builder.playerLevel.Value}"
                );
            }
            Assert.True(minutes < usual[board] * 1.5, $"Stuck on board {board}: {State()}");
            if (Done > board)
            {
                output.WriteLine($"board {board + 1}: {minutes} minutes, usual are {usual[board]}");
                AssertPace(minutes);
                (board, begun, asked) = (Done, frames, 0);
            }
            if (actions < nextKill || killed == kills || !BuilderPlayer.IsOnBoard)
                continue;
            nextKill = actions + random.Next(60, 420);
            killed++;
            game.Step(random.Next(30));
            if (!BuilderPlayer.IsOnBoard)
                continue;
            var left = State();
            game.Crash();
            hand = Enter(game);
            Assert.Equal(left, State());
        }
        output.WriteLine($"the last board: {(frames - begun) / 3600} minutes");
        AssertPace((frames - begun) / 3600);
        Assert.Equal(kills, killed);
        Assert.Empty(game.Errors);

        // A tenth to both sides is luck.
        void AssertPace(long minutes) =>
            Assert.InRange(minutes, usual[board] * 0.7, usual[board] * 1.3);
    }

    /// <summary>With the stamina of some days every cloud over the board of an event lifts.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_boards_of_events_can_be_uncovered(int index)
    {
        using var board = new OpenBoard(level: 7);
        board.Hand.GoToEvent(
            Game.Configs.BrisquellEvents.TimedEvents.SelectMany(row => row.Events)
                .ElementAt(index)
                .Board
        );
        Builder.SetCurrency(BrisquellCurrencyType.Stamina, 400);
        Assert.True(
            board.Hand.PlayUntil(
                () => Builder.GetGroup(BrisquellMatcher.LockedArea).Count == 0,
                3000
            ),
            State()
        );
    }

    static BuilderPlayer Enter(PlayedGame game)
    {
        game.Player.WaitForLevel();
        var hand = new BuilderPlayer(game.Game.Host, game.Player) { TapTime = 0.7 };
        hand.Open();
        return hand;
    }

    /// <summary>All that the player owns.</summary>
    static string State()
    {
        var things = Builder
            .GetGroup(
                BrisquellMatcher
                    .AllOf(
                        BrisquellMatcher.ObjectId,
                        BrisquellMatcher.BoardPosition,
                        BrisquellMatcher.StackSize
                    )
                    .NoneOf(BrisquellMatcher.UnsavedObject, BrisquellMatcher.Destroyed)
            )
            .GetEntities()
            .Where(thing => thing.stackSize.Value > 0)
            .Select(thing =>
                $"{thing.objectId.Value} x{thing.stackSize.Value} {thing.boardPosition.Value}"
            )
            .Order(StringComparer.Ordinal);
        var clouds = Builder.GetGroup(BrisquellMatcher.LockedArea).Count;
        return string.Create(
            CultureInfo.InvariantCulture,
            $"""
            {Builder.selectedBoard.Value}, level {Builder.playerLevel.Value}, {Builder.playerXp.Value} experience
            {Builder.GetCurrency(BrisquellCurrencyType.SoftCurrency)} coins, {Builder.GetCurrency(
                BrisquellCurrencyType.HardCurrency
            )} gems, {clouds} clouds
            {string.Join('\n', things)}
            """
        );
    }
}
