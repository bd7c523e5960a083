using SkiaSharp;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Main.Startup;

/// <summary>
/// Says why the game doesn't start and lets the player quit. Theme, texts and pictures may be what is missing, so it
/// brings its own.
/// </summary>
public sealed class StartTroubleView : Element
{
    static readonly Color ink = Color.Hex(0x2A2257);
    static readonly Color ink2 = Color.Hex(0x665F8F);

    StartTroubleView(LoadingFailure failure, Action quit)
        : base("start trouble")
    {
        CatchesPointer = true;
        Fill();
        var texts = StartTroubleTexts.Current;
        var card = new Card { Padding = new(80, 84, 80, 72), Spacing = 40 };
        card.Put(
            new SadBlock().At(new(0.5f, 1), y: 92),
            Text(texts.Title, 72, ink, FontWeight.Black),
            new Notice(
                Text(texts.Place(failure), 38, ink2),
                Text(texts.Reason(failure), 46, ink, FontWeight.Black)
            )
        );
        if (Host.Current.Settings.LogFile is { } logFile)
            card.Put(Text(StartTroubleTexts.Say(texts.Log, logFile), 34, ink2));
        card.Put(new QuitButton(texts.Quit, quit));
        this.Put(card);
    }

    /// <summary>Covers everything until what it returns is destroyed.</summary>
    public static Node Show(LoadingFailure failure, Action quit)
    {
        var root = Host.Current.Interface.AddRoot(
            "start trouble",
            (int)CanvasLayer.Splash + 1,
            RootArea.Window
        );
        root.Put(new StartTroubleView(failure, quit));
        return root;
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.FillBox(
            Shapes.Box(0, 0, Size.X, Size.Y),
            0,
            Color.Hex(0x4C8DF6),
            Color.Hex(0xDCD9FF)
        );
        canvas.Glow(new(Size.X / 2, Size.Y * 0.44f), Size.Y * 0.62f, Color.White.WithAlpha(0.5f));
    }

    static Label Text(string text, float size, Color color, FontWeight weight = FontWeight.Bold) =>
        new(text)
        {
            MaxSize = size,
            Weight = weight,
            Color = color,
            Wraps = true,
        };

    sealed class Card : Column
    {
        const float Radius = 72;

        public Card()
        {
            Across = Align.Stretch;
            this.Wide(880);
        }

        protected override float Bleed => 120;

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            new Shadow(28, 64, Color.Hex(0x23184F, 0.22f)).Draw(canvas, box, Radius);
            canvas.FillBox(box.Moved(0, 16), Radius, Color.Hex(0xCFC6F2));
            canvas.FillBox(box, Radius, Color.White);
        }
    }

    sealed class Notice : Column
    {
        public Notice(params ReadOnlySpan<Element> lines)
        {
            Across = Align.Stretch;
            Padding = new(40, 36);
            Spacing = 16;
            this.Put(lines);
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 44, Color.Hex(0xEEEBFB));
    }
}
