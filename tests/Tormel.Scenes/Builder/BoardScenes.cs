/*
 * Builds previews of the builder's boards. Apart from the first visit, they go through Scene,
 * which writes the player's progress into the store, opens the builder through Visit and hands the
 * resulting BuilderPlayer to a callback that plays on. That order matters: the saved board and
 * level must be in the store before the builder opens.
 */
using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Scenes.Builder;

/// <summary>Every board of the builder: as it is found, in the middle of play, and with its wonder.</summary>
static class BoardScenes
{
    /// <summary>A level at which the builder is open.</summary>
    const int PuzzleLevel = 50;

    /// <summary>
    /// The first visit skips Settle and Know, so lessons and offers can still come up in it.
    /// </summary>
    [Shown]
    public static IEnumerable<Preview> List =>
        [new("builder/first-visit", PuzzleLevel, static player => Visit(player), 3), .. Boards()];

    static IEnumerable<Preview> Boards()
    {
        // The player's level when a board is reached.
        (string Name, int World, int Board, int Level)[] boards =
        [
            ("clover", 0, 0, 1),
            ("reedwater", 0, 1, 5),
            ("bramble", 0, 2, 10),
            ("ember", 1, 0, 1),
            ("pearl", 1, 1, 8),
            ("nightbloom", 1, 2, 17),
        ];
        foreach (var (name, world, board, level) in boards)
        {
            yield return Scene(name + "-start", world, board, level, static _ => { });
            yield return Scene(name + "-play", world, board, level, static player =>
                Play(player, 250)
            );
            // The end is shown twelve levels higher: clover at level 13, nightbloom at 29.
            yield return Scene(name + "-end", world, board, level + 12, static player =>
                Play(player, 900)
            );
        }
        // Names belong to events by position alone: the index picks from the events of all rows,
        // laid end to end.
        foreach (var (i, name) in new[] { "kite-day", "balloon-harbour" }.Index())
        {
            yield return Event(name + "-start", i, 0);
            yield return Event(name + "-end", i, 600);
        }
    }

    static Preview Event(string name, int index, int actions) => Scene(name, 0, 0, 7, player =>
        {
            player.GoToEvent(
                Configs
                    .BrisquellEvents.TimedEvents.SelectMany(static row => row.Events)
                    .ElementAt(index)
                    .Board
            );
            Play(player, actions);
        });

    static Preview Scene(
        string name,
        int world,
        int board,
        int level,
        Action<BuilderPlayer> play
    ) => new("builder/" + name, PuzzleLevel, player =>
        {
            BuilderPlayer.Settle(world, board, level);
            BuilderPlayer.Know();
            play(Visit(player));
        });

    static BuilderPlayer Visit(Player player)
    {
        player.WaitForLevel();
        var builder = new BuilderPlayer(Host.Current, player);
        builder.Enter();
        return builder;
    }

    static void Play(BuilderPlayer player, int actions)
    {
        for (var i = 0; i < actions; i++)
        {
            // Both are set again before each act, because acts spend them. How far a board gets
            // then depends on the number of actions and not on earnings.
            Contexts.sharedInstance.brisquell.SetCurrency(
                BrisquellCurrencyType.SoftCurrency,
                100_000
            );
            Contexts.sharedInstance.brisquell.SetCurrency(BrisquellCurrencyType.Stamina, 100);
            player.Act();
        }
    }
}
