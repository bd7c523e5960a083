using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Skins.Collection;

/// <summary>What a skin looks like: its own icon, or a block that wears it.</summary>
static class SkinPicture
{
    const string Unknown = "skins";

    static readonly BlockData[] sample = [new(default, BlockType.Fwd1X1, new(0, 1, 0))];

    public static string Of(SkinData? skin)
    {
        if (skin?.Icon is { } icon)
            return icon;
        if (skin is not BlockSkinData { BlockModels: { } models })
            return Unknown;
        var name = $"skin {skin.Id}";
        PilePicture.Add(name, static () => sample, models);
        return name;
    }
}
