/*
 * Finds the trail and the win effect that make pictures of a real level dearest. One game and one
 * display serve for all skins: Run first times the calm level, then Slowest tries each skin once
 * and reports the worst. Fly and Throw start an effect, and Median draws twelve pictures while it
 * plays. Since the game goes on from skin to skin, a win effect must be over before the next one
 * starts.
 */
using System.Diagnostics;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Base.Ui.Celebration;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;

namespace Tormel.Bench.Window;

/// <summary>What a picture of the real game costs while a trail or a win effect plays, on the plainest look.</summary>
sealed class EffectDrawing : ISection
{
    const int Frames = 12;

    public string Name => "Drawing trails and win effects, plainest look";

    public string Floor => "83 ms: a picture that takes longer makes the game drop steps";

    public string Rest => "a pile of level 12 with its interface, and the effect";

    public void Run(Report report)
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, 12);
        using var game = TormelGame.Start(new() { Store = store, ContentFolder = Folders.Content });
        using var display = new Display(game.Host.Content, 1280, 800);
        display.Renderer.Quality = display.Renderer.QualityAtRest = Quality.Levels[^1];
        var player = new Player(game);
        player.WaitForQuietLevel();
        // One picture that isn't timed, so that the calm figure doesn't pay for what is made at
        // the first drawing.
        display.Show(game.Host);
        var calm = Median(game, display, static () => { });
        // 5000 / 60.0 is 83.3 ms, the limit that Floor names: five steps of a sixtieth of a
        // second.
        report.Figure("no effect", calm, "ms", 5000 / 60.0);
        var skins = Configs.TormelSkins;
        Slowest(report, "trail", skins.TrailSkins, skin => Median(game, display, () => Fly(skin)));
        Slowest(report, "win effect", skins.WinEffects, skin =>
            Median(game, display, () => Throw(game, skin), ends: true)
        );
    }

    static void Slowest<T>(Report report, string what, T[] skins, Func<T, double> cost)
        where T : SkinData
    {
        // The cost is kept with the id because measuring again would play the effect again. An
        // empty array of skins makes MaxBy throw.
        var (id, worst) = skins
            .Select(skin => (skin.Id, Cost: cost(skin)))
            .MaxBy(static entry => entry.Cost);
        report.Figure($"the dearest {what}, {id}", worst, "ms", 5000 / 60.0);
    }

    /// <summary>
    /// The skin is selected before the click, so that the block leaves with the new trail. If no
    /// block can leave, nothing is clicked.
    /// </summary>
    static void Fly(TrailSkinData skin)
    {
        var world = Contexts.sharedInstance.game;
        SkinService.Select(world.GetEntityWithSkinId(skin.Id)!, SkinSelectionMethod.Manual);
        if (BlockService.BlockGroup.FirstOrDefault(BlockService.CanLeave) is { } block)
            block.isClickedBlock = true;
    }

    static void Throw(TormelGame game, WinEffectSkinData skin)
    {
        var root = CanvasView.RootOf(CanvasLayer.Foreground);
        new Confetti(look: skin.Confetti).SetParent(root, keepWorld: false);
        new Confetti(isNear: true, look: skin.Confetti).SetParent(root, keepWorld: false);
        // Lets the effect unfold before the first timed picture; this time isn't part of the cost.
        game.Host.Run(0.8);
    }

    /// <summary>
    /// Calls begin once, outside the clock, then draws a picture after every two steps, so the
    /// twelve pictures cover 24 steps of the effect.
    /// </summary>
    static double Median(TormelGame game, Display display, Action begin, bool ends = false)
    {
        begin();
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            game.Step();
            game.Step();
            var start = Stopwatch.GetTimestamp();
            display.Show(game.Host);
            GraphicsState.Finish();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // Lets the confetti run out, or it would be drawn, and paid for, in the next skin's
        // pictures too.
        if (ends)
            game.Host.Run(5);
        Array.Sort(times);
        // The seventh of twelve sorted times, so a single slow picture doesn't decide.
        return times[Frames / 2];
    }
}
