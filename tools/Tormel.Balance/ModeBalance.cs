/*
 * Measures races, the endless mode and the prices of challenges in a running game that keeps its
 * saves in memory. Each public method is an iterator: it starts a game with a chosen number of
 * levels won, waits for the level, and disposes of the game when the enumeration ends or, in Race,
 * moves on to the next speed. World and Mode look into the shared contexts at each use, so the
 * methods are meant to be enumerated one after another.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;
using Tormel.Scenes.Modes;

namespace Tormel.Balance;

/// <summary>Modes and challenges, played in the real game by somebody with a steady hand.</summary>
static class ModeBalance
{
    /// <summary>
    /// RunRace is given race % 5, so 20 races go through the values 0 to 4 four times each.
    /// </summary>
    const int Races = 20;
    const int StepsPerSecond = 60;
    /// <summary>
    /// Time in the game, not on the wall: 1,800 seconds are 108,000 steps.
    /// </summary>
    const double EndlessSeconds = 30 * 60;

    /// <summary>Seconds a block, races that should be won with them, and by how much at most.</summary>
    static readonly (double Seconds, int Fewest, int Most, double Lead)[] speeds =
    [
        (1.2, 15, 20, 1.7),
        (1.5, 13, 20, 1.4),
        (2, 7, 13, 1.2),
    ];

    static GameContext World => Contexts.sharedInstance.game;

    static GameModeContext Mode => Contexts.sharedInstance.gameMode;

    static TormelGame Start(int won)
    {
        // The progress has to be in the store before the game starts with it.
        var store = new MemoryStore();
        SavedProgress.SetWon(store, won);
        return TormelGame.Start(new() { Store = store, ContentFolder = "content" });
    }

    public static IEnumerable<Finding> Race()
    {
        foreach (var (seconds, fewest, most, lead) in speeds)
        {
            using var game = Start(won: 120);
            var player = new Player(game);
            player.WaitForLevel();
            // The array makes sure that the races are run once. Without it, Count and Average
            // below would each play all of them again.
            var leads = Enumerable
                .Range(0, Races)
                .Select(race => RunRace(player, race, seconds))
                .ToArray();
            yield return new(
                $"Races of {Races} won at {seconds} s a block",
                leads.Count(static lead => lead.IsWon),
                fewest,
                most
            );
            yield return new(
                $"Lead over the best rival at {seconds} s a block",
                leads.Average(static lead => lead.Lead),
                0,
                lead,
                " x"
            );
        }
    }

    static (bool IsWon, double Lead) RunRace(Player player, int race, double seconds)
    {
        var racer = new RacePlayer();
        racer.Begin(player, race % 5);
        // The loop below asks whether time is up, which means something only once the timer runs.
        player.WaitFor(static () => Mode.isPvpModeTimerActive, 30);
        while (!Mode.isPvpLevelTimeOut && !World.isLevelComplete)
        {
            racer.PlayWell();
            // The pause between two blocks in steps: 1.2 s are 72, 1.5 s are 90.
            player.Step((int)(seconds * StepsPerSecond));
        }
        var all = Mode.pvpModeScoreboard.Value;
        var own = all.First(static one => !one.IsAi).Score;
        var best = all.Where(static one => one.IsAi).Max(static one => one.Score);
        // The first row of the scoreboard is taken for the winner, so this relies on the order of
        // the rows. The lead is a ratio: 30 against 20 is 1.5, and a value below 1 means a rival
        // had more.
        return (!all[0].IsAi, (double)own / best);
    }

    /// <summary>Layers that are cleared by the button are no puzzle to anybody.</summary>
    public static IEnumerable<Finding> PlayEndless()
    {
        using var game = Start(won: 60);
        new Player(game).WaitForLevel();
        var player = new EndlessPlayer(game);
        player.Enter();
        var (taps, free) = (0, 0.0);
        // No layer has the number -1, so the first one with blocks counts as new.
        var (layer, share, left) = (-1, 0.0, 0);
        for (var step = 0; step < EndlessSeconds * StepsPerSecond; step++)
        {
            var blocks = EndlessPlayer.FindLayer();
            // A new layer is taken up only when its blocks are there. Its share of free blocks is
            // measured once, at this first sight, and holds for all taps on it.
            if (World.endlessClearedLayers.Value != layer && blocks.Count > 0)
            {
                layer = World.endlessClearedLayers.Value;
                share = (double)blocks.Count(BlockService.CanLeave) / blocks.Count;
                left = blocks.Count;
            }
            else if (blocks.Count == left - 1)
            {
                // Exactly one block fewer than a step ago is a tap by hand; a larger drop at once
                // is not counted. Adding the share at each tap weighs the layers by their taps: 30
                // taps at 0.25 and 10 at 0.5 give 12.5 / 40, or about 31 %.
                taps++;
                free += share;
            }
            left = blocks.Count;
            player.Act();
            game.Host.Step();
        }
        yield return new(
            "Endless: free blocks of the layers played by hand",
            100 * free / taps,
            0,
            40,
            " %",
            $"{layer} layers, {taps} taps"
        );
    }

    public static IEnumerable<Finding> CompareChallenges()
    {
        using var game = Start(won: 200);
        new Player(game).WaitForLevel();
        var all = ChallengesService.GetChallenges().ToArray();
        // A challenge without costs is not counted, nor is one that costs exactly what it pays.
        yield return new(
            "Challenges that cost more than they pay",
            all.Count(static one =>
                one.hasChallengeCosts && one.challengeCosts.Value > one.challengeReward.Value
            ),
            0,
            0,
            Where: $"of {all.Length}"
        );
    }
}
