using SkiaSharp;
using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Features.Skins.Pictures;

/// <summary>An effect caught in the middle, on a piece of sky: flat shapes, and models that are photographed.</summary>
/// <param name="name">The picture's own name.</param>
abstract class EffectSprite(string name) : Sprite
{
    /// <summary>Width of what is seen, in cells.</summary>
    protected const float Width = 3.4f;

    const float Pixels = 384;

    // The photographer fits the picture around a cube. Seen over its edge it is higher than its side, and gets a margin.
    const float CubeHeight = 1.559f * 1.08f;

    const float RoundShare = 0.14f;

    static readonly (Color Top, Color Foot) day = (Color.Hex(0x6CA6FF), Color.Hex(0xC3C4FF));
    static readonly (Color Top, Color Foot) night = (Color.Hex(0x3A4FC4), Color.Hex(0x8A6FD6));

    readonly string photo = $"{name} models";
    bool isWaiting;

    public override Vector2 NativeSize => new(Pixels);

    public override void Draw(SKCanvas canvas, SKRect area, Color color)
    {
        DrawSky(canvas, area, color.A);
        canvas.Save();
        canvas.ClipBox(area, area.Width * RoundShare);
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(area.Width / Width, -area.Height / Width);
        DrawShapes(canvas, color.A);
        canvas.Restore();
        FindPhoto()?.Draw(canvas, area, color);
    }

    public static void DrawSky(SKCanvas canvas, SKRect area, float alpha = 1)
    {
        var (top, foot) = Configs.Theme.IsDark() ? night : day;
        canvas.FillBox(area, area.Width * RoundShare, top.WithAlpha(alpha), foot.WithAlpha(alpha));
    }

    /// <summary>In cells about the middle, y up.</summary>
    protected virtual void DrawShapes(SKCanvas canvas, float alpha) { }

    /// <summary>Null where no models are to be seen.</summary>
    protected virtual SceneTree? Build() => null;

    /// <summary>Puts a small thing there, turned to the player.</summary>
    /// <param name="turn">Degrees by which it leans to the left.</param>
    protected static void PutBit(
        SceneTree scene,
        BitsLook bits,
        int index,
        Vector3 place,
        float size,
        float turn = 0
    )
    {
        var node = scene.Create("bit");
        node.LocalPosition = place;
        node.LocalRotation =
            Rotations.Look(-TowardsPlayer) * Rotations.FromEuler(new Vector3(0, 0, turn));
        node.LocalScale = new(size);
        node.Add(
            new ModelRenderer
            {
                Model = bits.Model.Mesh,
                Finish = bits.Model.Finish,
                Color = bits.Colors is { Length: > 0 } colors
                    ? colors[index % colors.Length]
                    : Color.Hex(0xFFA41B),
                IsInPile = false,
            }
        );
    }

    protected static readonly Vector3 TowardsPlayer = Vector3.Normalize(new(0.72f, 0.70f, -1));
    protected static readonly Vector3 ToTheRight = Vector3.Normalize(
        Vector3.Cross(Vector3.UnitY, -TowardsPlayer)
    );
    protected static readonly Vector3 Upwards = Vector3.Cross(-TowardsPlayer, ToTheRight);

    Sprite? FindPhoto()
    {
        var book = Host.Current.Interface.Sprites;
        if (!isWaiting)
        {
            isWaiting = true;
            if (Build() is not { } scene)
                return null;
            scene
                .Create("frame")
                .Add(new ModelRenderer { Alpha = 0, Size = new(Width / CubeHeight) });
            book.Photograph(photo, () => scene);
            book.Changed += changed =>
            {
                if (changed == photo)
                    book.Add(name, this);
            };
        }
        return book.Find(photo);
    }
}
