using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// The last block of a level doesn't leave the picture: it flies in a bow around the place where the pile was and bursts.
/// </summary>
static class VictoryLap
{
    public const float Seconds = 0.85f;

    const float TurnDegrees = 120;

    /// <summary>How far out it flies: a share of the way from the player's eye to the middle.</summary>
    const float Reach = 0.13f;

    /// <summary>Cells that it shoots further out on the way; there is less room above and below.</summary>
    const float Swing = 2.6f;

    /// <summary>Cells from the player's eye to the middle; a nearer one sees less of the way.</summary>
    const float UsualDistance = 16;

    /// <summary>How high above the middle it bursts, by how far out.</summary>
    const float Height = 0.5f;

    const float SwellSeconds = 0.12f;
    const float Swollen = 1.35f;

    static readonly BitsLook sparks = new(
        new ModelAsset("bit", Finish.Vinyl),
        Count: 48,
        Size: 0.28f,
        Seconds: 0.9f,
        Speed: 9,
        Body: Swollen
    );

    /// <param name="center">The middle of the level, in the world.</param>
    /// <param name="direction">Where the block leaves to, as its parent sees it.</param>
    public static Timeline Play(Scope scope, BlockView block, Vector3 center, Vector3 direction)
    {
        var node = block.Node;
        return Timeline
            .In(scope)
            .Then(Fly(node, center, direction).By(Ease.Linear))
            .At(Seconds - SwellSeconds, Tweens.Scale(node, Swollen, SwellSeconds).By(Ease.OutBack))
            .Then(() =>
            {
                block.Visuals.Alpha = 0;
                Bits.Burst(sparks, node.Position, block.Visuals.Color);
                Bits.Burst(sparks with { Count = 16, Speed = 5 }, node.Position, Color.White);
            });
    }

    static Tween Fly(Node block, Vector3 center, Vector3 direction)
    {
        var middle = block.Parent?.ToLocal(center) ?? center;
        var (start, facing) = (block.LocalPosition - middle, block.LocalRotation);
        var ahead = Vector3.Dot(start, direction);
        var aside = start - direction * ahead;
        var eye = Host.Current.Scene.MainCamera?.Node.Position ?? center;
        var distance = Vector3.Distance(eye, center);
        var closeness = Math.Min(1, distance / UsualDistance);
        var reach = Math.Max(distance * Reach, ahead + 2 * closeness);
        var swing = Swing * closeness * (1 - 0.6f * Math.Abs(direction.Y));
        // To the side on which it moves away from the player.
        var turn = float.DegreesToRadians(direction.X > 0 ? -TurnDegrees : TurnDegrees);
        return new(
            Seconds,
            static () => { },
            time =>
            {
                var bow = Quaternion.CreateFromAxisAngle(
                    Vector3.UnitY,
                    turn * Ease.InOutCubic(time)
                );
                var along =
                    float.Lerp(ahead, reach, Ease.OutQuad(time))
                    + swing * MathF.Sin(MathF.PI * time);
                var place = Vector3.Transform(aside * (1 - time * time) + direction * along, bow);
                place.Y = float.Lerp(place.Y, reach * Height, time * time * time);
                block.LocalPosition = middle + place;
                block.LocalRotation = bow * facing;
            },
            block
        );
    }
}
