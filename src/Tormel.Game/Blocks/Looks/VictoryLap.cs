using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// The last block of a level flies in a bow around the middle, where the pile was, up into the distance, and bursts.
/// </summary>
static class VictoryLap
{
    public const float Seconds = 0.85f;

    const float TurnDegrees = 120;
    const float TurnSeconds = 0.8f;

    /// <summary>Cells that it has risen by then.</summary>
    const float Rise = 7;

    static readonly BitsLook sparks = new(
        new ModelAsset("bit", Finish.Glow),
        Count: 22,
        Size: 0.3f,
        Seconds: 0.7f,
        Speed: 7,
        Fall: 5
    );

    public static void Burst(Node block, Color color) => Bits.Burst(sparks, block.Position, color);

    /// <param name="center">The middle of the level, in the world.</param>
    /// <param name="way">The whole way, as the block's parent sees it.</param>
    public static Tween Fly(Node block, Vector3 center, Vector3 way, float seconds)
    {
        var middle = block.Parent?.ToLocal(center) ?? center;
        var start = block.LocalPosition - middle;
        // To the side on which it moves away from the player.
        var turn = float.DegreesToRadians(way.X > 0 ? -TurnDegrees : TurnDegrees);
        var began = Host.Current.Clock.Time;
        return new(
            seconds,
            static () => { },
            share =>
            {
                var passed = (float)(Host.Current.Clock.Time - began) / TurnSeconds;
                var turned = turn * Ease.InOutCubic(Math.Clamp(passed, 0, 1));
                var bow = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turned);
                block.LocalPosition =
                    middle
                    + Vector3.Transform(start + way * share, bow)
                    + Vector3.UnitY * (Rise * passed * passed);
            },
            block
        );
    }
}
