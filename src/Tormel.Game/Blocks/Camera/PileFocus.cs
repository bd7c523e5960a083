namespace Tormel.Game.Blocks.Camera;

/// <summary>
/// What the camera looks at: the blocks that are left. It comes as close as they leave room for from where it looks, so that
/// long piles and the last blocks are as well to be seen as any. Only the picture follows; the level stays where it is.
/// </summary>
/// <param name="blocks">Those in play.</param>
sealed class PileFocus(Group<GameEntity> blocks)
{
    const float Closest = 2.2f;

    /// <summary>Cells around the middle that stay in the picture: a single block needn't fill it.</summary>
    const float LeastReach = 1.8f;

    /// <summary>Share of the play area that a pile may fill.</summary>
    const float Filled = 0.94f;

    /// <summary>Smaller steps closer wait, so that the pile stands still under a hand that taps on.</summary>
    const float LeastCloseness = 1.07f;

    /// <summary>The same after a turn, or the pile would breathe while it is looked at from all sides.</summary>
    const float LeastAfterTurn = 1.15f;
    const float LeastWay = 0.4f;

    /// <summary>The share of the way that it covers in a second, as long as that is short. It gets going softly.</summary>
    const float Speed = 7;
    const float SpeedBack = 14;

    /// <summary>Seconds between two looks at what has changed: a pile of a thousand blocks takes its time.</summary>
    const float Pause = 0.08f;

    readonly PileHull hull = new();
    float sinceLook;
    int count;
    (Vector3 Arm, Vector2 Room) seen;
    (Vector3 Middle, float Closeness) wanted;
    (Vector3 Middle, float Closeness) approached;

    public Vector3 Middle { get; private set; }

    /// <summary>How many times nearer than where the pile has room at any turn.</summary>
    public float Closeness { get; private set; } = 1;

    /// <summary>A new level is seen whole.</summary>
    /// <param name="arm">From its middle to the camera, where the pile has room at any turn.</param>
    public void Begin(Vector3 center, Vector3 arm, Vector3 up)
    {
        hull.Wrap(blocks);
        count = blocks.Count;
        seen = (arm, Room);
        wanted = approached = (Middle, Closeness) = (center, 1);
        wanted.Closeness = Fit(arm, up);
        approached = (Middle, Closeness) = wanted;
    }

    /// <param name="mayComeCloser">False keeps what was wanted before, unless the pile needs more room.</param>
    public void Follow(float seconds, Vector3 arm, Vector3 up, bool mayComeCloser)
    {
        sinceLook += seconds;
        if (
            sinceLook >= Pause
            && blocks.Count > 0
            && (blocks.Count != count || seen != (arm, Room))
        )
        {
            sinceLook = 0;
            Aim(arm, up, mayComeCloser);
        }
        var share = Math.Min(1, (wanted.Closeness < Closeness ? SpeedBack : Speed) * seconds);
        approached = Between(approached, wanted, share);
        (Middle, Closeness) = Between((Middle, Closeness), approached, share);
    }

    static Vector2 Room => new(PlayArea.Width, PlayArea.Height);

    void Aim(Vector3 arm, Vector3 up, bool mayComeCloser)
    {
        var isFewer = blocks.Count != count;
        if (hull.Blocks != blocks.Count)
            hull.Wrap(blocks);
        if (isFewer && mayComeCloser && Vector3.Distance(hull.Middle, wanted.Middle) > LeastWay)
            wanted.Middle = hull.Middle;
        var fit = Fit(arm, up);
        if (fit < wanted.Closeness)
            wanted.Closeness = fit;
        else if (!mayComeCloser)
            return;
        else if (fit > wanted.Closeness * (isFewer ? LeastCloseness : LeastAfterTurn))
            wanted.Closeness = fit;
        (count, seen) = (blocks.Count, (arm, Room));
    }

    /// <summary>How close it can come from there until a block reaches the edge of the play area.</summary>
    float Fit(Vector3 arm, Vector3 up)
    {
        var distance = arm.Length();
        var ahead = arm / distance;
        var across = Vector3.Normalize(Vector3.Cross(up, ahead));
        up = Vector3.Cross(ahead, across);
        var slope = MathF.Tan(float.DegreesToRadians(Configs.TormelEffects.CameraZoomMin) / 2);
        var (width, height) = (
            slope * Filled * PlayArea.Width / Screen.ColumnHeight,
            slope * Filled * PlayArea.Height / Screen.ColumnHeight
        );
        var (halfAcross, halfUp, halfAhead) = (HalfCell(across), HalfCell(up), HalfCell(ahead));
        var nearest = LeastReach / height;
        foreach (var cell in hull.Cells)
        {
            var away = cell - wanted.Middle;
            var needed = Math.Max(
                (Math.Abs(Vector3.Dot(away, across)) + halfAcross) / width,
                (Math.Abs(Vector3.Dot(away, up)) + halfUp) / height
            );
            nearest = Math.Max(nearest, needed + Vector3.Dot(away, ahead) + halfAhead);
        }
        return Math.Clamp(distance / nearest, 1, Closest);
    }

    /// <summary>How far a cube reaches in a direction.</summary>
    static float HalfCell(Vector3 way) => (Math.Abs(way.X) + Math.Abs(way.Y) + Math.Abs(way.Z)) / 2;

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
