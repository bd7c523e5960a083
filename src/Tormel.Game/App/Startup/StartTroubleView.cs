/*
 * Covers the window with a screen that gives a LoadingFailure's message and a button to quit. The
 * constructor is private, so Show is the way in: it adds a root of its own, puts the view in it
 * and returns that root. The caller then owns the root and must destroy it to end the screen. The
 * button only runs the quit action it was given; it doesn't take the screen away itself.
 */
using SkiaSharp;
using Tormel.Game.App.Loading;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.App.Startup;

/// <summary>
/// Says why the game doesn't start and lets the player quit. Theme and texts may be what is missing, so it brings
/// its own.
/// </summary>
public sealed class StartTroubleView : Element
{
    static readonly Color ground = Color.Hex(0x4A2FBD);

    StartTroubleView(LoadingFailure failure, Action quit)
        : base("start trouble")
    {
        // Together with Fill this catches clicks beside the button, so they don't reach what lies
        // beneath.
        CatchesPointer = true;
        Fill();
        var column = new Column { Spacing = 48, Across = Align.Center };
        column.Put(
            new Label("The game can't start") { MaxSize = 72, Weight = FontWeight.Black },
            new Label(failure.Message) { Wraps = true }.Wide(900),
            new QuitButton(quit)
        );
        // Without a log file the column just ends with the button.
        if (Host.Current.Settings.LogFile is { } logFile)
            column.Put(
                new Label($"More about it: {logFile}") { MaxSize = 34, Wraps = true }.Wide(900)
            );
        this.Put(column);
    }

    /// <summary>Covers everything until what it returns is destroyed.</summary>
    public static Node Show(LoadingFailure failure, Action quit)
    {
        // One above the splash layer, or a splash that is still up would hide the message.
        var root = Host.Current.Interface.AddRoot(
            "start trouble",
            (int)CanvasLayer.Splash + 1,
            RootArea.Window
        );
        root.Put(new StartTroubleView(failure, quit));
        return root;
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 0, ground);

    sealed class QuitButton : Element, IPointerClick
    {
        readonly Action quit;

        public QuitButton(Action quit)
            : base("quit")
        {
            this.quit = quit;
            CatchesPointer = true;
            this.Sized(420, 140);
            this.Put(new Label("Quit") { MaxSize = 56, Color = ground });
        }

        public void OnPointerClick(PointerEvent pointer) => quit();

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 48, Color.White);
    }
}
