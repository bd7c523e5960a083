using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

public sealed partial record BlockModelContainer
{
    /// <summary>Directions that lie this far apart at most, in degrees, count as the same.</summary>
    const float SameDirection = 46;

    /// <summary>The colours of a level; nothing for a skin that leaves all models as they are.</summary>
    public ColorSet? SetOf(int level) =>
        ColorSets is { Length: > 0 and var count } ? ColorSets[(level % count + count) % count]
        : Palette == null ? null
        : Configs.TormelSkins.Palettes[Palette];

    /// <param name="place">The block's place in the level, from 0 to 1 on each axis.</param>
    public static Color GetTargetColor(
        ColorSet set,
        BlockType type,
        Vector3 place,
        Quaternion rotation
    )
    {
        if (OwnColor(set, type) is { } own)
            return own;
        return set.AccentType switch
        {
            AccentType.Disabled => Color.Clear,
            AccentType.Random => At(RandomService.View.Float(0, 1)),
            AccentType.Gradient => At((place.X + place.Y + place.Z) / 3),
            AccentType.Volume => At(Cells(type) / 10f),
            AccentType.Direction => At(DirectionShare(rotation)),
            AccentType.GradientStraight => At(place.Y),
            _ => throw new ArgumentOutOfRangeException(nameof(set), set.AccentType, null),
        };

        Color At(float share) => set.AccentColorGradient.Evaluate(share);
    }

    /// <summary>Nothing for the usual white.</summary>
    public static Color? GetArrowColor(ColorSet set, Quaternion rotation) =>
        set.ArrowColorGradient?.Evaluate(DirectionShare(rotation));

    /// <summary>One of the colours that the type has for itself.</summary>
    static Color? OwnColor(ColorSet set, BlockType type)
    {
        var overrides = set.BlockTypeOverrides ?? [];
        var count = overrides.Count(own => own.Type == type);
        return count == 0
            ? null
            : overrides
                .Where(own => own.Type == type)
                .ElementAt(RandomService.View.Int(count))
                .Color;
    }

    /// <summary>A linked block counts as one of its ends.</summary>
    static int Cells(BlockType type) =>
        type.IsLinkedBlock() ? 1 : BlockTypeExtensions.LocalCells(type).Length;

    static float DirectionShare(Quaternion rotation)
    {
        var facing = Vector3.Transform(Vector3.UnitZ, rotation);
        var nearest = MathF.Cos(float.DegreesToRadians(SameDirection));
        for (var i = 0; i < BlockService.Directions.Length; i++)
            if (Vector3.Dot(facing, BlockService.Directions[i]) > nearest)
                return i / (BlockService.Directions.Length - 1f);
        Log.Warn($"unable to find target color for direction: {facing}");
        return -1;
    }
}
