using SkiaSharp;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Camera;

/// <summary>A ring around the block that the keys would tap, as long as somebody plays with them.</summary>
[ViewAsset(Asset)]
public sealed class KeyAimView : UiView
{
    public const string Asset = "KeyAim";

    readonly Ring ring = new() { Active = false };

    protected override void Make()
    {
        Root.CatchesPointer = false;
        Root.Put(ring);
    }

    protected override void OnUpdate()
    {
        var isMouseBack = Host.Current.Pointer.Delta != Vector2.Zero;
        if (isMouseBack || ModalService.Instance.HasAnyModalUi)
            ring.Active = false;
        else if (LevelKeys.AreUsed)
        {
            ring.Active = true;
            ring.Position = new(PlayArea.Center, 0);
        }
    }

    sealed class Ring() : Element("ring")
    {
        const float Radius = 44;

        protected override float Bleed => Radius + 10;

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawCircle(0, 0, Radius, Paints.Line(Color.Hex(0x2A2257, 0.35f), 14));
            canvas.DrawCircle(0, 0, Radius, Paints.Line(Color.White, 7));
        }
    }
}
