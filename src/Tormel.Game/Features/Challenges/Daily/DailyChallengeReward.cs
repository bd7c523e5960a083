using SkiaSharp;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>The trophy of a month. Its pieces come one after the other; those still to be won are shadows.</summary>
sealed class DailyChallengeReward : Element
{
    const float PopTime = 0.6f;

    readonly Piece[] pieces;

    /// <param name="toy">Its pieces are toys of that name with a number.</param>
    /// <param name="last">The last piece that is won, from 0; -1 = none.</param>
    public DailyChallengeReward(string toy, int count, int last, float size = 224)
        : base("trophy")
    {
        SizeDelta = new(size);
        pieces = new Piece[count];
        for (var i = 0; i < count; i++)
        {
            pieces[i] = new Piece($"{toy}-{i + 1}", isWon: i <= last);
            this.Put(pieces[i]);
        }
    }

    /// <summary>The player sees the pieces that were won since.</summary>
    public void Unlock(int last, Timeline motion, float at)
    {
        for (var i = 0; i <= last && i < pieces.Length; i++)
            if (!pieces[i].IsWon)
                pieces[i].Win(motion, at);
    }

    sealed class Piece : Picture
    {
        public bool IsWon { get; private set; }

        public Piece(string sprite, bool isWon)
            : base(sprite)
        {
            IsWon = isWon;
            Fill();
        }

        public void Win(Timeline motion, float at) =>
            motion
                .At(at, () =>
                {
                    IsWon = true;
                    Redraw();
                    Sounds.Play(Sound.GiftOpen);
                })
                .At(at, Tweens.PunchScale(this, new(0.25f, 0.25f, 0), PopTime, 5));

        protected override void Draw(SKCanvas canvas)
        {
            if (IsWon)
            {
                base.Draw(canvas);
                return;
            }
            using var shadow = SKColorFilter.CreateBlendMode(
                (SKColor)Configs.Theme.Lip.ToSkia(),
                SKBlendMode.SrcIn
            );
            using var paint = new SKPaint { ColorFilter = shadow };
            canvas.SaveLayer(paint);
            base.Draw(canvas);
            canvas.Restore();
        }
    }
}
