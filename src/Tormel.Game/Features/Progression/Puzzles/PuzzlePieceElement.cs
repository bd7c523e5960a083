using SkiaSharp;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>One piece of a picture, with its knobs. While it is loose it can be pressed or dragged to its place.</summary>
sealed class PuzzlePieceElement : Element, IPointerClick, IDrag
{
    readonly SKPath outline;
    readonly float size;

    /// <summary>The player has let it go over the picture, or pressed it.</summary>
    public event Action? Dropped;

    /// <param name="whole">Width of the whole picture.</param>
    public PuzzlePieceElement(PuzzleData puzzle, int number, float whole)
        : base("piece")
    {
        size = whole / PuzzleCut.Side;
        outline = PuzzleCut.Outline(number, size, puzzle.PatternId);
        SizeDelta = new(size);
        var (column, line) = (number % PuzzleCut.Side, number / PuzzleCut.Side);
        this.Put(
            new Cut(this, puzzle.Scene, whole, new(-column * size, line * size)),
            new Rim(outline).Sized(size, size).At(new(0.5f))
        );
    }

    /// <summary>Raised pieces throw a shadow.</summary>
    public bool IsLoose
    {
        get;
        set
        {
            SetLook(ref field, value);
            CatchesPointer = value;
        }
    }

    protected override float Bleed => size * 0.5f;

    protected override void Draw(SKCanvas canvas)
    {
        if (!IsLoose)
            return;
        canvas.Save();
        canvas.Translate(0, 14);
        canvas.DrawPath(outline, Paints.Line(Configs.Theme.Shadow.WithAlpha(0.16f), 18));
        canvas.DrawPath(outline, Paints.Fill(Configs.Theme.Shadow.WithAlpha(0.3f)));
        canvas.Restore();
    }

    public void OnPointerClick(PointerEvent pointer) => Dropped?.Invoke();

    public void OnDrag(PointerEvent pointer) => AnchoredPosition += pointer.Delta;

    public void OnEndDrag(PointerEvent pointer) => Dropped?.Invoke();

    protected override void Destroyed()
    {
        base.Destroyed();
        outline.Dispose();
    }

    /// <summary>Shows of the whole picture what belongs to the piece.</summary>
    sealed class Cut : Element
    {
        readonly PuzzlePieceElement piece;

        public Cut(PuzzlePieceElement piece, PuzzleScene scene, float whole, Vector2 offset)
            : base("cut")
        {
            this.piece = piece;
            SizeDelta = new(piece.size);
            Anchor = new(0.5f);
            Clips = true;
            this.Put(
                new PuzzlePicture(scene, whole).PivotAt(0, 1).At(new(0, 1), offset.X, offset.Y)
            );
        }

        protected override float Bleed => piece.size * 0.3f;

        protected override void Clip(SKCanvas canvas) =>
            canvas.ClipPath(piece.outline, antialias: true);
    }

    /// <summary>A light line along the edge, as on cardboard.</summary>
    sealed class Rim(SKPath outline) : Element("rim")
    {
        protected override float Bleed => Size.X * 0.3f;

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawPath(outline, Paints.Line(Configs.Theme.Shadow.WithAlpha(0.22f), 5));
            canvas.DrawPath(outline, Paints.Line(Color.White.WithAlpha(0.45f), 2.5f));
        }
    }
}
