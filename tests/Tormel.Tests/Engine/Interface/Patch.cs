using SkiaSharp;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Tests.Engine.Interface;

/// <summary>A coloured rectangle that notes what the pointer does to it.</summary>
sealed class Patch : Element, IPointerDown, IPointerUp, IPointerClick, IFocusable
{
    readonly Color color;

    public List<string> Heard { get; } = [];
    public int Drawn { get; private set; }
    public bool TakesFocus { get; set; } = true;

    public Patch(Node parent, Color? color = null)
        : base("patch", parent)
    {
        this.color = color ?? Color.White;
        SizeDelta = new(100, 100);
        CatchesPointer = true;
    }

    protected override void Draw(SKCanvas canvas)
    {
        Drawn++;
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 0, color);
    }

    public void OnPointerDown(PointerEvent pointer) => Heard.Add("down");

    public void OnPointerUp(PointerEvent pointer) => Heard.Add("up");

    public void OnPointerClick(PointerEvent pointer) => Heard.Add("click");

    public void OnFocus(bool has, bool byKeys) => Heard.Add(has ? "focus" : "blur");
}
