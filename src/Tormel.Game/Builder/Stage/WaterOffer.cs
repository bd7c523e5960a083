using SkiaSharp;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Stage;

/// <summary>A dashed frame on water that can be built on, with its price.</summary>
sealed class WaterOffer : Element
{
    const float Cell = 166;

    readonly BrisquellContext builder;
    readonly int life;

    public BrisquellEntity Tile { get; }

    public bool IsOver => !Tile.IsStill(life) || !Tile.hasPlatformBuildable;

    public WaterOffer(BrisquellContext builder, BrisquellEntity tile)
        : base("water offer")
    {
        (this.builder, Tile, life) = (builder, tile, tile.creationIndex);
        var cell = BoardCamera.PixelsPerCell(builder);
        Anchor = Vector2.Zero;
        AnchoredPosition = (Vector2)tile.tilePosition.Value * cell;
        SizeDelta = new(Cell);
        LocalScale = new(cell / Cell, cell / Cell, 1);
        var price = Kit.Row(
            Kit.Icon(builder.GetCurrencyConfig(tile.upgradeCost.Type).Icon ?? "coin", 34),
            Kit.Text(
                ConversionUtils.ToAA(tile.upgradeCost.Value),
                new(30, FontWeight.Black, static (_, _) => Color.Hex(0x2A2257))
            )
        );
        price.Spacing = 6;
        this.Put(price.At(new(0.5f, 0.2f)));
    }

    public void Refresh() =>
        Alpha =
            Tile.hasUpgradeCost && builder.CanAfford(Tile.upgradeCost.Type, Tile.upgradeCost.Value)
                ? 1
                : 0.75f;

    protected override void Draw(SKCanvas canvas)
    {
        using var dashes = SKPathEffect.CreateDash([22, 15], 0);
        using var line = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 7,
            StrokeCap = SKStrokeCap.Round,
            IsAntialias = true,
            Color = SKColors.White,
            PathEffect = dashes,
        };
        var box = Shapes.Box(0, 0, Size.X, Size.Y).Inset(14);
        canvas.DrawRoundRect(box, 24, 24, line);
        var plus = Paints.Line(Color.White, 11);
        canvas.DrawLine(box.MidX - 20, box.MidY - 18, box.MidX + 20, box.MidY - 18, plus);
        canvas.DrawLine(box.MidX, box.MidY - 38, box.MidX, box.MidY + 2, plus);
        canvas.FillBox(
            Shapes.Box(box.Left + 8, box.Bottom - 44, box.Width - 16, 44),
            22,
            Color.White
        );
    }
}
