using SkiaSharp;
using Tormel.Engine.Interface.Pictures;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Journal;

/// <summary>A thing with its name, or only its shadow.</summary>
sealed class JournalCell : Column
{
    public JournalCell(BoardObjectConfig thing, bool isKnown, float size)
    {
        Spacing = 6;
        this.Put(
            new Portrait(thing.Picture, isKnown, size),
            Kit.Text(isKnown ? thing.Name : "?", UiLabelStyle.Caption, TextAlign.Center)
                .Wide(size + 60)
        );
    }

    sealed class Portrait : Element
    {
        /// <summary>A photograph is so much wider than its toy.</summary>
        const float Air = 1.53f;

        readonly SpriteBook book = Host.Current.Interface.Sprites;
        readonly Picture toy;
        readonly bool isKnown;

        public Portrait(string sprite, bool isKnown, float size)
            : base("portrait")
        {
            this.isKnown = isKnown;
            SizeDelta = new(size);
            toy = new Picture(sprite) { SizeDelta = new(size * Air), IsBehind = !isKnown };
            if (isKnown)
                this.Put(toy.At(new(0.5f), y: size * 0.22f));
            else
                book.Changed += PictureChanged;
        }

        /// <summary>A shadow can only be drawn once the photograph is there.</summary>
        void PictureChanged(string name)
        {
            if (name == toy.Sprite)
                Redraw();
        }

        protected override void Destroyed()
        {
            base.Destroyed();
            book.Changed -= PictureChanged;
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 44, Configs.Theme.Well);
            if (isKnown || book.Find(toy.Sprite) is not { } sprite)
                return;
            using var dark = SKColorFilter.CreateBlendMode(
                new(0x4A, 0x3F, 0x86, 0x60),
                SKBlendMode.SrcIn
            );
            using var paint = new SKPaint { ColorFilter = dark };
            canvas.SaveLayer(paint);
            sprite.Draw(
                canvas,
                Shapes.Box(
                    Size.X * (1 - Air) / 2,
                    Size.X * ((1 - Air) / 2 - 0.22f),
                    Size.X * Air,
                    Size.X * Air
                ),
                Color.White
            );
            canvas.Restore();
        }
    }
}
