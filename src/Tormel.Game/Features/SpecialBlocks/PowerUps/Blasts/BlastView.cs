using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Blasts;

/// <summary>A flash, a ring that runs away from it, and smoke.</summary>
static class BlastView
{
    const float FlashSeconds = 0.24f;
    const float RingSeconds = 0.35f;

    static readonly BitsLook smoke = new(
        new("bit-ball"),
        Count: 12,
        Size: 0.4f,
        Seconds: 0.6f,
        Speed: 4,
        Weight: -0.1f,
        Colors: [Color.White, Color.Hex(0xFFE9C9)]
    );

    /// <param name="radius">Cells that the explosion reaches.</param>
    public static void Play(Vector3 place, float radius)
    {
        var size = radius / 1.5f;
        Bits.Burst(smoke, place, Color.White);
        Grow(
            "icon:burst",
            Color.Hex(0xFFC531),
            (1.4f * size, 4 * size),
            FlashSeconds / 3,
            FlashSeconds
        );
        Grow("icon:ring", Color.White, (2 * size, 6.5f * size), RingSeconds, RingSeconds);

        void Grow(
            string sign,
            Color color,
            (float From, float To) cells,
            float seconds,
            float until
        )
        {
            var card = Host.Current.Scene.Create("blast");
            card.Position = place;
            card.LocalScale = new(cells.From);
            var renderer = card.Add(
                new ModelRenderer
                {
                    Model = "card",
                    IsCard = true,
                    IsInPile = false,
                    Sign = new(sign, color, 1),
                }
            );
            Timeline
                .In(Host.Current.Scope)
                .Then(Tweens.Scale(card, cells.To, seconds).By(Ease.OutCubic))
                .At(until / 2, Tweens.Float(1, 0, until / 2, alpha => renderer.Alpha = alpha))
                .OnComplete(card.Destroy);
        }
    }
}
