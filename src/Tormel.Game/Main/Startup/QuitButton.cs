using SkiaSharp;
using Tormel.Engine.Input;

namespace Tormel.Game.Main.Startup;

/// <summary>Looks like the game's main buttons, but needs neither theme nor texts. Enter and Escape press it too.</summary>
sealed class QuitButton : Element, IPointerDown, IPointerUp, IPointerClick
{
    const float Lip = 16;
    const float Radius = 60;

    readonly Action quit;
    readonly ScheduledCall keys;
    readonly Label label;
    bool isDown;

    public QuitButton(string text, Action quit)
        : base("quit")
    {
        label = new(text)
        {
            MaxSize = 72,
            Weight = FontWeight.Black,
            Color = Color.Hex(0x2A2257),
        };
        this.quit = quit;
        CatchesPointer = true;
        this.Sized(720, 172);
        this.Put(label);
        MoveFace();
        keys = Host.Current.Scheduler.EveryStep(FollowKeys);
    }

    public void OnPointerDown(PointerEvent pointer) => Press(true);

    public void OnPointerUp(PointerEvent pointer) => Press(false);

    public void OnPointerClick(PointerEvent pointer) => quit();

    protected override float Bleed => 40;

    protected override void Draw(SKCanvas canvas)
    {
        var body = Shapes.Box(0, Sunk, Size.X, Size.Y - Sunk);
        new Shadow(12, 26, Color.Hex(0x23184F, 0.24f)).Draw(canvas, body, Radius);
        canvas.FillBox(body, Radius, Color.Hex(0xE08E00));
        var face = Shapes.Box(0, Sunk, Size.X, Size.Y - Lip);
        canvas.FillBox(face, Radius, Color.Hex(0xFFD95C), Color.Hex(0xFFC531));
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        keys.Cancel();
    }

    float Sunk => isDown ? Lip * 0.75f : 0;

    void Press(bool down)
    {
        isDown = down;
        MoveFace();
        Redraw();
    }

    void MoveFace() => label.AnchoredPosition = new(0, Lip / 2 - Sunk);

    void FollowKeys()
    {
        var keyboard = Host.Current.Keyboard;
        if (keyboard.Pressed(Key.Enter) || keyboard.Pressed(Key.Escape))
            quit();
    }
}
