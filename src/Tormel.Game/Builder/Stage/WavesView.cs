using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Stage;

/// <summary>Small white waves that drift to and fro on open water.</summary>
sealed class WavesView(Contexts contexts) : Element("waves")
{
    const string Shape = "M0 0 C12 -10 22 -10 34 0 C46 10 56 10 68 0";

    readonly Group<BrisquellEntity> water = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.Water)
            .NoneOf(BrisquellMatcher.PlatformBuildable, BrisquellMatcher.Destroyed)
    );
    int seen = -1;

    protected override float Bleed => 4000;

    public void Refresh()
    {
        if (water.Count != seen)
        {
            seen = water.Count;
            Anchor = Vector2.Zero;
            SizeDelta = Vector2.Zero;
            Redraw();
        }
        // So slow that ten pictures a second are enough.
        if (seen == 0 || Host.Current.Clock.Frame % 6 != 0)
            return;
        var config = Configs.BrisquellEffects;
        // There and back in twice the time.
        var time = Host.Current.Clock.Time / config.WaterAnimationDuration % 2;
        var share = (float)(time <= 1 ? time : 2 - time);
        var reach = BoardCamera.PixelsPerCell(contexts.brisquell) * 4;
        AnchoredPosition =
            new Vector2(At(config.WaterOffsetXCurve, share), At(config.WaterOffsetYCurve, share))
            * reach;
    }

    static float At(Vector2[] curve, float time)
    {
        for (var i = 1; i < curve.Length; i++)
            if (time <= curve[i].X)
                return float.Lerp(
                    curve[i - 1].Y,
                    curve[i].Y,
                    Ease.InOutSine((time - curve[i - 1].X) / (curve[i].X - curve[i - 1].X))
                );
        return curve[^1].Y;
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (!contexts.brisquell.hasLoadedBoard)
            return;
        using var wave = SKPath.ParseSvgPathData(Shape);
        var scale = BoardCamera.PixelsPerUnit(contexts.brisquell);
        foreach (var tile in water)
        {
            var cell = tile.tilePosition.Value;
            var middle = GridService.GridToWorld(cell) * scale;
            canvas.Save();
            canvas.Translate(middle.X - 44 + cell.X * 31 % 20, -middle.Y - 18 + cell.Y * 17 % 34);
            canvas.DrawPath(wave, Paints.Line(Color.White.WithAlpha(0.6f), 6));
            canvas.Restore();
        }
    }
}
