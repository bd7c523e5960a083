using SkiaSharp;
using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Skins.Pictures;

/// <summary>A block that flies off to the upper right, with its trail.</summary>
sealed class TrailSprite(string name, TrailLook look) : EffectSprite(name)
{
    const float LongestTrail = 3;
    const float BlockSize = 0.95f;
    const int FewestBits = 4;
    const int MostBits = 8;

    /// <summary>Cells that all bits together are wide: each must still be told from the next.</summary>
    const float WidthOfAll = 3.6f;

    static readonly Vector3 block = new(0.1f, 0.15f, 1);

    protected override SceneTree Build()
    {
        var flying = new BlockData(default, BlockType.Fwd1X1, default);
        var scene = PilePicture.Build([flying], PilePicture.First!.BlockModels!);
        scene.Roots[0].LocalPosition = block;
        scene.Roots[0].LocalScale = new(BlockSize);
        if (look.Bits is not { } bits)
            return scene;
        var count = Math.Clamp((int)(WidthOfAll / bits.Size), FewestBits, MostBits);
        for (var i = 0; i < count; i++)
        {
            // They swing from side to side, and farther the longer they are in the air.
            var way = (i + 0.5f) / count;
            var aside = MathF.Sin(i * 2.1f) * (0.2f + 0.3f * way);
            PutBit(
                scene,
                bits,
                i,
                block - Vector3.UnitZ * (0.9f + 2.5f * way) + (Upwards - ToTheRight) * aside,
                bits.Size * (1.6f - 0.6f * way),
                turn: 40 * MathF.Sin(i * 3.7f)
            );
        }
        return scene;
    }

    protected override void DrawShapes(SKCanvas canvas, float alpha)
    {
        var head = OnPicture(block - Vector3.UnitZ * 0.3f);
        var back = Vector2.Normalize(OnPicture(-Vector3.UnitZ));
        var across = new Vector2(-back.Y, back.X);
        var length = Math.Min(look.Length, LongestTrail) * 0.85f;
        for (var i = 0; i < look.Ribbons; i++)
        {
            var color = look.Colors is { Length: > 0 } colors
                ? colors[i * colors.Length / look.Ribbons]
                : look.Color ?? Color.Hex(0xFFA41B);
            var start = head + across * ((i + 0.5f) / look.Ribbons - 0.5f) * 0.8f;
            var end = start + back * length * (1 - 0.12f * (i % 2));
            var side = across * Math.Max(look.Width, 0.05f) * 0.62f;
            using var builder = new SKPathBuilder();
            builder.MoveTo(end.X, end.Y);
            builder.LineTo(start.X - side.X, start.Y - side.Y);
            builder.LineTo(start.X + side.X, start.Y + side.Y);
            builder.Close();
            using var ribbon = builder.Detach();
            using var fading = SKShader.CreateLinearGradient(
                new(start.X, start.Y),
                new(end.X, end.Y),
                [color.WithAlpha(0.95f * alpha).ToSkia(), color.WithAlpha(0).ToSkia()],
                null,
                SKShaderTileMode.Clamp
            );
            using var paint = new SKPaint { Shader = fading, IsAntialias = true };
            canvas.DrawPath(ribbon, paint);
        }
    }

    static Vector2 OnPicture(Vector3 place) =>
        new(Vector3.Dot(place, ToTheRight), Vector3.Dot(place, Upwards));
}
