using Tormel.Engine;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.Modes.ScavengerHunt;
using Tormel.Game.Features.Progression.ChallengeLives;
using Tormel.Game.Features.Progression.GiftBoxes;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Progression.Puzzles;

namespace Tormel.Scenes.Previews;

/// <summary>What can be found between two levels: gift boxes, puzzles, hunts.</summary>
static class PrizePreviews
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("prizes/gift", static host => LevelPopups.Open(host).Open<GiftBoxPopup>(), 4),
            new("prizes/piece", 28, FindPiece, 1.6),
            new(
                "prizes/piece placed",
                static host => OpenPuzzles(host, [0, 4, 5, 7]).Open<PuzzlePopup>(),
                5
            ),
            new(
                "prizes/puzzle finished",
                static host => OpenPuzzles(host, [0, 1, 2, 3, 4, 5, 6, 7]).Open<PuzzlePopup>(),
                5
            ),
            new("prizes/pack finished", static host =>
                OpenPuzzles(host, all).Open<PuzzlePackPopup>().AddSelectedPuzzle(new(1, 0))
            ),
            new("prizes/puzzle", static host =>
                OpenPuzzles(host, [1, 3, 4, 8]).Open<PuzzleLookPopup>().AddSelectedPuzzle(new(2, 1))
            ),
            new("prizes/puzzles", OpenCollection),
            new("prizes/hunt invitation", static host =>
                LevelPopups.Open(host).Open<ScavengerHuntIntroPopup>()
            ),
            new(
                "prizes/hunt over",
                static host => LevelPopups.Open(host).Open<ScavengerHuntFailPopup>(),
                3
            ),
            new("prizes/hunt won", WinHunt, 4),
            new("prizes/lives", OpenLives),
            new(
                "prizes/out of lives",
                static host => LevelPopups.Open(host).Open<OutOfLivesPopup>(),
                5
            ),
            new("prizes/moves by rank", static host =>
                LevelPopups.Open(host).Open<MovesOnRankUpTutorial>()
            ),
            new("prizes/gift in the pile", 15, static player => player.WaitForQuietLevel()),
            new("prizes/gift unwrapped", 15, OpenGift),
            new("prizes/piece in the pile", 28, static player => player.WaitForQuietLevel()),
            new("prizes/hunt", 140, Hunt),
        ];

    [Shown]
    public static IEnumerable<Moment> Moments =>
        [new("prizes/gift opens", 15, TapGift, Frames: 18, Interval: 0.08, Closeness: 1.6f)];

    /// <summary>Two taps have shaken the box; with the next one it opens.</summary>
    static void TapGift(Player player)
    {
        player.WaitForQuietLevel();
        Contexts.sharedInstance.game.Open<GiftBoxPopup>();
        player.Press("Take the gift");
        for (var i = 0; i < 2; i++)
            player.Press("Click to open", 8);
        player.Wait(0.4);
        player.Press("Click to open");
    }

    static readonly int[] all = [.. Enumerable.Range(0, PuzzleService.PieceCount)];

    static GameContext OpenPuzzles(Host host, int[] pieces)
    {
        var game = LevelPopups.Open(host);
        PuzzleService.Load();
        foreach (var puzzle in PuzzleService.Puzzles)
            puzzle.ReplacePuzzleState(pieces);
        return game;
    }

    static void OpenCollection(Host host)
    {
        var game = OpenPuzzles(host, []);
        int[][] states = [all, [0, 2, 4, 6], [1, 5], [], [3, 4, 8, 0, 1], [2]];
        for (var i = 0; i < states.Length; i++)
            PuzzleService.Puzzles[i].ReplacePuzzleState(states[i]);
        PuzzleService.Puzzles[0].isPuzzleCompleted = true;
        game.Open<PuzzlesScreen>();
    }

    static void OpenLives(Host host)
    {
        var game = LevelPopups.Open(host);
        game.ReplaceLife(2);
        game.ReplaceLifeTimer(754);
        game.Open<LifeStorePopup>();
    }

    static void WinHunt(Host host)
    {
        var game = LevelPopups.Open(host);
        Grants.Owe(new(ScavengerHuntService.Place, LevelUpRewardType.Coin, 24));
        game.Open<ScavengerHuntCompletePopup>();
    }

    static void OpenGift(Player player)
    {
        player.WaitForQuietLevel();
        Contexts.sharedInstance.game.Open<GiftBoxPopup>();
        player.Press("Take the gift");
        for (var i = 0; i < 3; i++)
            player.Press("Click to open", 8);
    }

    static void FindPiece(Player player)
    {
        player.WaitForQuietLevel();
        foreach (var puzzle in PuzzleService.Puzzles)
            puzzle.ReplacePuzzleState([0, 4, 5]);
        Contexts.sharedInstance.game.Open<PuzzlePopup>();
    }

    static void Hunt(Player player)
    {
        player.WaitForQuietLevel();
        ScavengerHuntService.Begin();
    }
}
