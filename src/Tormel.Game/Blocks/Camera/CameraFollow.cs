namespace Tormel.Game.Blocks.Camera;

/// <summary>How the camera goes after the place where it should be.</summary>
public static class CameraFollow
{
    /// <summary>The share of the way that it covers in a second, as long as that is short.</summary>
    const float Speed = 10;

    /// <summary>
    /// The next position. Around a level it moves on the sphere through its target, so that the pile keeps its size
    /// while it turns; without one it takes the straight way and hurries.
    /// </summary>
    public static Vector3 Next(Vector3 position, Vector3 target, Vector3? center, float seconds)
    {
        var share = Math.Clamp(seconds * Speed, 0, 1);
        position = Vector3.Lerp(position, target, share);
        if (center is not { } middle)
            return Vector3.Lerp(position, target, share);
        var away = position - middle;
        // On its way to the far side it may come through the very middle, where no direction leads out.
        return away.Length() < 1e-5f
            ? target
            : middle + Vector3.Normalize(away) * Vector3.Distance(target, middle);
    }
}
