using System.Globalization;
using Tormel.Game.Builder.Currencies;
using Tormel.Scenes.Builder;
using Xunit;
using Xunit.Abstractions;

namespace Tormel.Tests.Builder;

/// <summary>Both worlds, from the first tap to the last wonder.</summary>
public sealed class JourneyTests(ITestOutputHelper output)
{
    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    /// <summary>
    /// Minutes that each board takes a player who is at it for an hour a day, and the longest time in which nothing new comes.
    /// </summary>
    static readonly (double Length, double Desert)[] usual =
    [
        (18, 5),
        (35, 7),
        (54, 8),
        (34, 8),
        (54, 9),
        (80, 12),
    ];

    /// <summary>Never stuck, in about the pace that the tables were made for, and with the power going a hundred times.</summary>
    [Fact, Trait("Category", "Slow")]
    public void Both_worlds_can_be_played_to_their_end()
    {
        const int kills = 100;
        using var game = new PlayedGame(PlayedGame.At(100));
        var random = new Random(7);
        var hand = Enter(game);
        var diary = new BuilderDiary();
        var (frames, killed, nextKill) = (0L, 0, 400);
        for (var actions = 0; !BuilderDiary.IsOver; actions++)
        {
            var before = game.Player.Frame;
            hand.Act();
            frames += game.Player.Frame - before;
            diary.Look(frames / 3600.0);
            if (diary.Islands is [.., var island])
                Assert.True(
                    island.Length < usual[diary.Islands.Count - 1].Length * 1.5,
                    $"Stuck: {island.Story}\n{State()}"
                );
            if (actions < nextKill || killed == kills || !BuilderPlayer.IsOnBoard)
                continue;
            nextKill = actions + random.Next(40, 280);
            killed++;
            game.Step(random.Next(30));
            if (!BuilderPlayer.IsOnBoard)
                continue;
            var left = State();
            game.Crash();
            hand = Enter(game);
            Assert.Equal(left, State());
        }
        output.WriteLine(string.Join("\n", diary.Islands.Select(static island => island.Story)));
        Assert.Equal(usual.Length, diary.Islands.Count);
        // A quarter more or less is luck.
        Assert.All(diary.Islands.Zip(usual), static pair =>
        {
            var (island, wanted) = pair;
            Assert.InRange(island.Length, wanted.Length * 0.75, wanted.Length * 1.25);
            Assert.InRange(island.Desert, 0, wanted.Desert * 1.25);
        });
        Assert.Equal(kills, killed);
        Assert.Empty(game.Errors);
    }

    /// <summary>Whoever asks for it whenever they can is quicker, but still has the islands to come.</summary>
    [Fact, Trait("Category", "Slow")]
    public void The_duplicator_spoils_nothing()
    {
        var diary = BuilderPace.Play(1, islands: 3, GameHost.Content, BuilderPace.Duplicator);
        output.WriteLine(string.Join("\n", diary.Islands.Select(static island => island.Story)));
        Assert.InRange(diary.Islands[3].Begun, 95, 130);
    }

    /// <summary>With the stamina of some days every cloud over the board of an event lifts.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_boards_of_events_can_be_uncovered(int index)
    {
        using var board = new OpenBoard(level: 7);
        board.Hand.GoToEvent(
            Tormel
                .Game.Configs.BrisquellEvents.TimedEvents.SelectMany(row => row.Events)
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
