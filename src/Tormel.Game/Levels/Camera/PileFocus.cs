namespace Tormel.Game.Levels.Camera;

/// <summary>
/// What the camera looks at: the blocks that are left. As they get fewer it comes closer, so that the last ones are as
/// well to be seen as the first. Only the picture follows; the level stays where it is.
/// </summary>
/// <param name="blocks">Those in play.</param>
sealed class PileFocus(Group<GameEntity> blocks)
{
    const float Closest = 2.2f;

    /// <summary>A single block needn't fill the picture.</summary>
    const float LeastReach = 1.8f;

    /// <summary>Smaller changes wait for the next block, so that the pile stands still under a hand that taps on.</summary>
    const float LeastCloseness = 1.07f;
    const float LeastWay = 0.4f;

    /// <summary>The share of the way that it covers in a second, as long as that is short. It gets going softly.</summary>
    const float Speed = 7;

    float reach = 1;
    int count;
    (Vector3 Middle, float Closeness) wanted;
    (Vector3 Middle, float Closeness) approached;

    public Vector3 Middle { get; private set; }

    /// <summary>How many times nearer than at the start of the level.</summary>
    public float Closeness { get; private set; } = 1;

    /// <summary>A new level is seen whole.</summary>
    public void Begin(Vector3 center)
    {
        count = blocks.Count;
        reach = Reach(center);
        wanted = approached = (Middle, Closeness) = (center, 1);
    }

    /// <param name="mayMove">False keeps what was wanted before.</param>
    public void Follow(float seconds, bool mayMove)
    {
        if (mayMove && blocks.Count != count && LevelBox.Tight(blocks) is { } left)
            Aim(left.Center);
        var share = Math.Min(1, Speed * seconds);
        approached = Between(approached, wanted, share);
        (Middle, Closeness) = Between((Middle, Closeness), approached, share);
    }

    void Aim(Vector3 middle)
    {
        count = blocks.Count;
        var closeness = Math.Clamp(reach / Reach(middle), 1, Closest);
        if (
            closeness > wanted.Closeness * LeastCloseness
            || Vector3.Distance(middle, wanted.Middle) > LeastWay
        )
            wanted = (middle, closeness);
    }

    float Reach(Vector3 center) => Math.Max(LeastReach, LevelBox.Reach(blocks, center));

    static (Vector3, float) Between(
        (Vector3 Middle, float Closeness) from,
        (Vector3 Middle, float Closeness) to,
        float share
    ) =>
        (
            Vector3.Lerp(from.Middle, to.Middle, share),
            float.Lerp(from.Closeness, to.Closeness, share)
        );
}
