using SkiaSharp;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Pictures;

/// <summary>What a skin looks like, on a piece of sky.</summary>
sealed class SkyTile : Element
{
    const float RoundShare = 0.13f;

    readonly Picture picture;

    public bool IsDim
    {
        set => picture.Alpha = value ? 0.85f : 1;
    }

    /// <summary>White over the picture, from 0 to 1.</summary>
    public float Light
    {
        get;
        set => SetLook(ref field, value);
    }

    public SkyTile(SkinData data, float size = 0)
        : base("sky")
    {
        SizeDelta = new(size);
        var hasOwnSky = data.Type != SkinType.Blocks && data.Icon == null;
        picture = new Picture(SkinPicture.Of(data));
        picture.Fill(
            hasOwnSky ? 0
            : size > 0 ? size * 0.05f
            : 14
        );
        this.Put(picture);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        EffectSprite.DrawSky(canvas, box);
        if (Light > 0)
            canvas.FillBox(box, Size.X * RoundShare, Color.White.WithAlpha(Light));
    }
}
