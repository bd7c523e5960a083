using SkiaSharp;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Journal;

/// <summary>A thing with its name, or only its shadow.</summary>
sealed class JournalCell : Column
{
    public JournalCell(BoardObjectConfig thing, bool isKnown)
    {
        Spacing = 6;
        this.Put(
            new Portrait("builder/" + thing.AssetPath, isKnown),
            Kit.Text(isKnown ? thing.Name : "?", UiLabelStyle.Small, TextAlign.Center).Wide(196)
        );
    }

    sealed class Portrait : Element
    {
        readonly Picture toy;
        readonly bool isKnown;

        public Portrait(string sprite, bool isKnown)
            : base("portrait")
        {
            this.isKnown = isKnown;
            SizeDelta = new(196);
            toy = new Picture(sprite) { SizeDelta = new(300), IsBehind = !isKnown };
            if (isKnown)
                this.Put(toy.At(new(0.5f), y: 44));
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 44, Configs.Theme.Well);
            if (isKnown || Host.Current.Interface.Sprites.Find(toy.Sprite) is not { } sprite)
                return;
            using var dark = SKColorFilter.CreateBlendMode(
                new(0x4A, 0x3F, 0x86, 0x60),
                SKBlendMode.SrcIn
            );
            using var paint = new SKPaint { ColorFilter = dark };
            canvas.SaveLayer(paint);
            sprite.Draw(canvas, Shapes.Box(-52, -96, 300, 300), Color.White);
            canvas.Restore();
        }
    }
}
