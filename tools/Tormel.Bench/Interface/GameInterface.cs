/*
 * Measures steps and drawing of the game's screen with its bottom bar, first at rest, then with
 * one new number, then with everything redrawn. Pictures are only recorded, not painted, so the
 * figures hold the work of putting them together and not that of filling pixels.
 */
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Main.Dock;
using Tormel.Game.Main.GameScreen;
using Tormel.Scenes;

namespace Tormel.Bench.Interface;

/// <summary>What the interface around the pile costs while nothing in it changes, and when a little does.</summary>
sealed class GameInterface : ISection
{
    public string Name => "Interface around the pile";

    public string Floor =>
        "a step without any interface; for pictures, one in which nothing has changed";

    public string Rest =>
        "running what waits for its time, and for a new text its letters and the shapes around it";

    public void Run(Report report)
    {
        using var host = new Host(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        // Has to be measured before the stage is built, while the host has no interface yet.
        var floor = Report.BestOf(() => host.Step());
        var game = new UiStage(host).Contexts.game;
        game.Show<TormelGameUiView>();
        game.Show<MenuBottomBarView>();
        var counter = new UiLabel("0", UiLabelStyle.Number, game.gameCanvasEntity!.view.Value.Node);
        // Some steps for the new views to settle, so that their start is not counted as rest.
        host.Run(3);
        using var recorder = new SKPictureRecorder();
        var count = 0;

        report.Figure("a step at rest", Report.BestOf(() => host.Step()), "µs", floor);
        report.Allocated("what it allocates", () => host.Step());
        report.Time("putting a picture together with one new number", CountOn, Draw);
        report.Time("the same with everything drawn anew", DrawAnew, Draw);

        void CountOn()
        {
            // Counting up gives a text that differs each time; the same text again might cost
            // nothing.
            counter.Text = $"{++count}";
            Draw();
        }

        void DrawAnew()
        {
            host.Interface.ForAll<Element>(static element => element.Redraw());
            Draw();
        }

        void Draw()
        {
            host.Interface.Draw(recorder.BeginRecording(new(0, 0, 1280, 800)), null);
            // The picture holds native memory, which would pile up over the many rounds if it were
            // left to the collector.
            recorder.EndRecording().Dispose();
        }
    }
}
