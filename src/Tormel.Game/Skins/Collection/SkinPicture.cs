using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Skins.Collection;

/// <summary>What a skin looks like: its own icon, a block that wears it, or a sign for what it dresses.</summary>
static class SkinPicture
{
    static readonly Dictionary<string, string> icons = new()
    {
        [SkinType.Trails] = "trail",
        [SkinType.Tap] = "tap",
        [SkinType.WinEffect] = "fireworks",
    };

    static readonly BlockData[] sample = [new(default, BlockType.Fwd1X1, new(0, 1, 0))];

    public static string Of(SkinData? skin)
    {
        if (skin?.Icon is { } icon)
            return icon;
        if (skin is not BlockSkinData { BlockModels: { } models })
            return icons.GetValueOrDefault(skin?.Type ?? "", "skins");
        var name = $"skin {skin.Id}";
        PilePicture.Add(name, static () => sample, models);
        return name;
    }
}
