using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Entry;

namespace Tormel.Game.Builder.Effects;

/// <summary>Lets things fly over the board. While one flies, no other thing is stacked with it.</summary>
public static class TweenService
{
    /// <summary>From one cell to any other.</summary>
    public const float FlightTime = 0.3f;

    /// <param name="onComplete">Called on arrival, unless the thing is gone by then.</param>
    /// <param name="hop">How high it rises on its way, in cells.</param>
    public static void Move(
        BrisquellEntity entity,
        Vector3 from,
        Vector3 to,
        Action? onComplete = null,
        EaseFunction? ease = null,
        float seconds = FlightTime,
        float delay = 0,
        float hop = 0
    )
    {
        // The object of an entity that has ended is used again for another.
        var life = entity.creationIndex;
        entity.ReplaceBrisquellPosition3(from);
        entity.isFlying = true;
        Timeline
            .In(BrisquellService.Instance.Scope)
            .At(delay, Tweens.Float(0, 1, seconds, Place).By(ease ?? Ease.OutQuad))
            .OnComplete(Land);

        void Place(float share)
        {
            if (!entity.IsStill(life))
                return;
            var rise = 4 * Math.Max(0, share * (1 - share)) * hop * GridService.GridElementSize;
            entity.ReplaceBrisquellPosition3(from + (to - from) * share + new Vector3(0, rise, 0));
        }

        void Land()
        {
            if (!entity.IsStill(life))
                return;
            entity.isFlying = false;
            onComplete?.Invoke();
        }
    }

    /// <summary>From where the thing is now to a cell.</summary>
    public static void Move(
        BrisquellContext context,
        BrisquellEntity entity,
        Vector2Int cell,
        float seconds = FlightTime,
        Action? onComplete = null,
        float hop = 0
    ) =>
        Move(
            entity,
            entity.brisquellPosition3.Value,
            GridService.GridToWorldWithElevation(context, cell),
            onComplete,
            seconds: seconds,
            hop: hop
        );
}
