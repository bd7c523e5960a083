using SkiaSharp;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Pictures;

/// <summary>What flies up from a tap, in a circle about its rings.</summary>
sealed class TapSprite(string name, TapEffectLook look) : EffectSprite(name)
{
    /// <summary>Pixels of the game that a cell stands for here.</summary>
    const float Cell = 95;

    protected override SceneTree? Build()
    {
        if (look.Bits is not { } bits)
            return null;
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        for (var i = 0; i < bits.Count; i++)
        {
            var degrees = 360f * i / bits.Count;
            var (x, y) = MathF.SinCos(float.DegreesToRadians(-degrees));
            var radius = bits.Count > 8 && i % 2 == 1 ? 0.82f : 1.16f;
            PutBit(
                scene,
                bits,
                i,
                (ToTheRight * x + Upwards * y) * radius,
                bits.Size * 1.45f,
                degrees
            );
        }
        return scene;
    }

    protected override void DrawShapes(SKCanvas canvas, float alpha)
    {
        for (var i = 0; i < look.Rings; i++)
        {
            var radius = look.Radius / Cell * (1 - 0.27f * i);
            canvas.DrawCircle(0, 0, radius, Paints.Line(Color.White.WithAlpha(alpha), 0.09f));
            canvas.DrawCircle(
                0,
                0,
                radius * 0.88f,
                Paints.Line(Color.Hex(0xFFA41B).WithAlpha(alpha), 0.05f)
            );
        }
    }
}
