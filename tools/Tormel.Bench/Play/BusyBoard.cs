using System.Numerics;
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Features.Modes;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;
using Tormel.Scenes.Builder;

namespace Tormel.Bench.Play;

/// <summary>The way into the builder and back, and a board that is fuller than any.</summary>
sealed class BusyBoard : ISection
{
    const int Columns = 6;
    const int Rows = 20;
    const int Moving = 100;

    /// <summary>A level of the puzzle at which the builder is open.</summary>
    const int Level = 50;

    static Contexts Contexts => Contexts.sharedInstance;
    static BrisquellContext Builder => Contexts.brisquell;

    public string Name => "Builder";

    public string Floor => "a step of the same board at rest; for the ways, no time at all";

    public string Rest =>
        "placing what flies; the ways in and back include the clouds that close over them and part again, 0.85 seconds in all";

    public void Run(Report report)
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, Level);
        using var game = TormelGame.Start(new() { Store = store, ContentFolder = Folders.Content });
        var player = new Player(game);
        player.WaitForLevel();
        BuilderPlayer.Settle(0, 0, 5);

        // The first time much is compiled; people meet that, too.
        foreach (var visit in new[] { "first", "second" })
        {
            report.Figure($"into the builder, {visit} time", Way(game, Enter, IsIn), "ms", 0);
            player.Wait(2);
            report.Figure("  and back to the pile", Way(game, Leave, IsOut), "ms", 0);
            player.Wait(1);
            // What has opened at the pile meanwhile is answered before the way leads back.
            player.WaitForLevel();
        }

        Enter();
        player.WaitFor(IsIn);
        player.Wait(3);
        Fill(game);
        player.Wait(3);
        // A full board explains itself, and in the hours that pass here offers would open: not while it takes no touch.
        ModalService.Instance.CloseAllPopups();
        player.Wait(1);
        Contexts.input.ReplaceBrisquellInputState(InputState.None);
        GameFrames.WarmUp(() => game.Step());
        var rest = Report.BestOf(() => game.Step());
        LetFly();
        GameFrames.WarmUp(() => game.Step());
        report.Figure(
            $"a step with {Moving} things in the air",
            Report.BestOf(() => game.Step()),
            "µs",
            rest
        );
        var garbage = GameFrames.GarbageOfSteps(() => game.Step(), 301);
        report.Figure("  what a steady one of them allocates", garbage[150], "bytes", 0);
        report.Allocated("  on average, with the clock and the save of each second", () =>
            game.Step()
        );
        using var recorder = new SKPictureRecorder();
        report.Figure(
            "putting their picture together",
            Report.BestOf(() =>
            {
                game.Step();
                game.Host.Interface.Draw(recorder.BeginRecording(new(0, 0, 1280, 800)), null);
                recorder.EndRecording().Dispose();
            }),
            "µs",
            rest
        );
    }

    static void Enter() => ModeStarts.All["builder"]!();

    static void Leave() =>
        LoadingScreenService.ShowLoadingScreen(Contexts, BrisquellService.Instance.Stop);

    static bool IsIn() => BuilderPlayer.IsOnBoard && !Contexts.game.isLoadingScreenActive;

    static bool IsOut() =>
        !BrisquellService.Instance.IsOpen && !Contexts.game.isLoadingScreenActive;

    /// <summary>
    /// What a player waits from the press until the cover is gone: each step lasts a sixtieth of a second, or as long as its
    /// work.
    /// </summary>
    static double Way(TormelGame game, Action begin, Func<bool> isThere)
    {
        var time = Report.TimeOf(begin) / 1000;
        do time += Math.Max(Report.TimeOf(() => game.Step()) / 1000, Host.StepSeconds * 1000);
        while (!isThere());
        return time + LoadingScreenView.OpenTime * 1000;
    }

    /// <summary>Exchanges the board for a larger one that has a thing on every cell.</summary>
    static void Fill(TormelGame game)
    {
        var board = Builder.loadedBoard.Value with
        {
            Width = Columns,
            Height = Rows,
            Ground = [.. Enumerable.Repeat(new string('g', Columns), Rows)],
            LockedAreas = [],
            VineAreas = [],
            BoardObjects = [],
        };
        BoardGenerator.DestroyCurrentBoard(Contexts);
        Builder.RemoveLoadedBoard();
        game.Step();
        Builder.SetLoadedBoard(board, BoardType.World);
        BoardObjectService.RefreshInputMap(Contexts, board);
        BoardGenerator.CreateBoard(Contexts, board);
        var things = Builder.configMap.BoardObjectConfigs.Values.Where(thing =>
            thing.Type is "wood" or "stone" or "grain"
        );
        var kinds = things.Select(thing => thing.Id).ToArray();
        for (var i = 0; i < Columns * Rows; i++)
            BoardGenerator.CreateBoardObject(
                Contexts,
                kinds[i % kinds.Length],
                new Vector2Int(i % Columns, i / Columns)
            );
    }

    /// <summary>So slowly that they are still on their way, and in sight, when all is measured.</summary>
    static void LetFly()
    {
        foreach (
            var thing in Builder
                .GetGroup(
                    BrisquellMatcher.AllOf(
                        BrisquellMatcher.ObjectId,
                        BrisquellMatcher.BoardPosition
                    )
                )
                .GetEntities()
                .Take(Moving)
        )
        {
            var from = thing.brisquellPosition3.Value;
            TweenService.Move(thing, from, from + new Vector3(20, 30, 0), seconds: 20_000);
        }
    }
}
