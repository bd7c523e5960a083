using SkiaSharp;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>A puzzle as far as the player has it: pieces in their places, gaps for the others. A finished one has no cuts.</summary>
sealed class PuzzleBoard : Element
{
    const float DropTime = 0.35f;
    const float ShineTime = 1.2f;

    readonly PuzzleData puzzle;
    readonly float size;

    /// <param name="pieces">The numbers of those that lie in their places.</param>
    public PuzzleBoard(PuzzleData puzzle, IReadOnlyCollection<int> pieces, float size)
        : base("puzzle")
    {
        (this.puzzle, this.size) = (puzzle, size);
        SizeDelta = new(size);
        if (pieces.Count >= PuzzleService.PieceCount)
            this.Put(
                new PuzzlePicture(puzzle.Scene, size) { ClipRadius = size * 0.03f }.At(new(0.5f))
            );
        else
            foreach (var piece in pieces)
                this.Put(
                    new PuzzlePieceElement(puzzle, piece, size).At(
                        new(0.5f),
                        PlaceOf(piece).X,
                        PlaceOf(piece).Y
                    )
                );
    }

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        canvas.FillBox(Shapes.Box(0, 0, size, size).Inset(-8), size * 0.03f, theme.Well);
        var cell = size / PuzzleCut.Side;
        for (var piece = 0; piece < PuzzleService.PieceCount; piece++)
        {
            using var outline = PuzzleCut.Outline(piece, cell, puzzle.PatternId);
            canvas.Save();
            canvas.Translate(piece % PuzzleCut.Side * cell, piece / PuzzleCut.Side * cell);
            canvas.DrawPath(outline, Paints.Line(theme.Lip, Math.Max(2, size * 0.006f)));
            canvas.Restore();
        }
    }

    /// <summary>A new piece lies below the picture. The player puts it in; after a while it goes by itself.</summary>
    /// <param name="placed">Called once it lies in its place.</param>
    public void Offer(int number, Scope scope, float patience, Action placed)
    {
        var piece = new PuzzlePieceElement(puzzle, number, size) { IsLoose = true };
        this.Put(piece.At(new(0.5f), 0, -size * 0.76f));
        piece.LocalScale = Vector3.Zero;
        Timeline.In(scope).Then(Tweens.Scale(piece, 1.15f, 0.45f).By(Ease.OutBack)).Unscaled = true;
        var isDropped = false;
        piece.Dropped += Drop;
        scope.After(patience, Drop, unscaled: true);

        void Drop()
        {
            if (isDropped || !piece.IsAlive)
                return;
            isDropped = true;
            var (from, to) = (piece.AnchoredPosition, PlaceOf(number));
            var motion = Timeline.In(scope);
            motion.Unscaled = true;
            motion
                .At(
                    0,
                    Tweens
                        .Float(0, 1, DropTime, share =>
                            piece.AnchoredPosition = Vector2.Lerp(from, to, share)
                        )
                        .By(Ease.OutCubic)
                )
                .At(0, Tweens.Scale(piece, 1, DropTime).By(Ease.InBack))
                .At(DropTime, () =>
                {
                    piece.IsLoose = false;
                    Sounds.Play(Sound.PairMatch);
                    placed();
                });
        }
    }

    /// <summary>The cuts vanish under a light that runs over the picture.</summary>
    public void Shine(Scope scope)
    {
        var whole = new PuzzlePicture(puzzle.Scene, size)
        {
            ClipRadius = size * 0.03f,
            Alpha = 0,
        }.At(new(0.5f));
        this.Put(whole);
        Sounds.Play(Sound.SkinFull);
        var motion = Timeline.In(scope);
        motion.Unscaled = true;
        motion
            .At(0, Tweens.Alpha(whole, 1, ShineTime / 2))
            .At(0, Tweens.PunchScale(this, new(0.06f, 0.06f, 0), 0.6f, 3));
    }

    /// <summary>The middle of a piece, from the middle of the picture.</summary>
    Vector2 PlaceOf(int piece)
    {
        var cell = size / PuzzleCut.Side;
        return new((piece % PuzzleCut.Side - 1) * cell, (1 - piece / PuzzleCut.Side) * cell);
    }
}
