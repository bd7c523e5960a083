using SkiaSharp;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Blocks.Camera;

/// <summary>A ring on the block that the keys would let go, as long as somebody plays with them.</summary>
[ViewAsset("KeyAim")]
public sealed class KeyAimView : UiView
{
    /// <summary>The share of the way to the next block that the ring covers in a second, as long as that is short.</summary>
    const float Speed = 24;

    readonly Ring ring = new() { Active = false };

    protected override void Make()
    {
        Root.CatchesPointer = false;
        Root.Put(ring);
    }

    protected override void OnUpdate()
    {
        var isOn = BlockAim.ByKeys && BlockAim.Block != null;
        var place = new Vector3(BlockAim.Point, 0);
        if (ring.Active)
            place = Vector3.Lerp(
                ring.Position,
                place,
                Math.Min(1, Speed * Host.Current.Clock.UnscaledDelta)
            );
        ring.Active = isOn;
        if (!isOn)
            return;
        ring.Position = place;
        ring.Fit(1 / CameraService.CellsAPixel(Contexts.game));
    }

    sealed class Ring() : Element("aim ring")
    {
        const float Smallest = 26;
        const float Share = 0.42f;

        float radius = Smallest;

        /// <param name="cell">Size of a cell on the screen.</param>
        public void Fit(float cell)
        {
            var wanted = Math.Max(Smallest, cell * Share);
            if (MathF.Abs(wanted - radius) < 1)
                return;
            radius = wanted;
            Redraw();
        }

        protected override float Bleed => radius + 10;

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawCircle(0, 0, radius, Paints.Line(Color.Hex(0x2A2257, 0.35f), 14));
            canvas.DrawCircle(0, 0, radius, Paints.Line(Color.White, 7));
        }
    }
}
