namespace Tormel.Game.Blocks.Camera;

/// <summary>The box that stands for a level: a cube around all blocks with some air.</summary>
static class LevelBox
{
    /// <summary>Levels with a longer diagonal are framed by width and height alone.</summary>
    const float DeepLevel = 10;

    /// <summary>Nothing for a level without blocks.</summary>
    public static Bounds? Around(Group<GameEntity> blocks) =>
        Tight(blocks) is { } tight ? WithAir(tight, blocks.Count) : null;

    /// <summary>The same without air.</summary>
    public static Bounds? Tight(Group<GameEntity> blocks)
    {
        Bounds? box = null;
        foreach (var block in blocks)
        {
            var cell = new Bounds(block.orientation.Position, Vector3.One);
            box = box?.Encapsulate(cell) ?? cell;
        }
        return box;
    }

    static Bounds WithAir(Bounds box, int blocks)
    {
        var config = Configs.Tormel;
        var size = box.Size;
        var longest = Math.Max(size.X, Math.Max(size.Y, size.Z));
        var margin =
            blocks > config.SmallLevelSizeThreshold
                ? config.BigLevelCameraBoundsMargin
                : config.SmallLevelCameraBoundsMargin;
        var isDeep = size.Length() >= DeepLevel;
        var side = margin + Math.Max(config.CameraMinBounds, isDeep ? longest : longest + 1);
        return new(box.Center, new(side, side, isDeep ? 0 : side));
    }

    /// <summary>Radius of the ball around a point that holds all blocks, however the pile is turned.</summary>
    public static float Reach(Group<GameEntity> blocks, Vector3 center)
    {
        var farthest = 0f;
        foreach (var block in blocks)
        {
            var (place, turn) = (block.orientation.Position, block.orientation.Rotation);
            foreach (var cell in block.blockVolume.Values)
            {
                var away = place + Vector3.Transform(cell, turn) - center;
                var corner = Vector3.Abs(away) + new Vector3(0.5f);
                farthest = Math.Max(farthest, corner.Length());
            }
        }
        return farthest;
    }
}
