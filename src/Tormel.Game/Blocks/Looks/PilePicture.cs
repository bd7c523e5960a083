using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Blocks.Looks;

/// <summary>Blocks on a picture of the interface, in any skin.</summary>
public static class PilePicture
{
    /// <summary>In the skin that the player wears. Answers with the name under which the picture can be shown.</summary>
    /// <param name="name">Tells these blocks from all others.</param>
    /// <param name="blocks">Asked for when somebody first looks at it.</param>
    /// <param name="level">Counted from 0; some skins change their colours by it.</param>
    public static string Of(string name, Func<BlockData[]> blocks, int level = 0)
    {
        var skin = TormelUtil.GetSelectedBlockSkinData(Contexts.sharedInstance) ?? First;
        if (skin is not { BlockModels: { } models })
            return name;
        name = $"{name} {skin.Id}";
        Add(name, blocks, models, level);
        return name;
    }

    internal static BlockSkinData? First =>
        Configs
            .TormelSkins.GetSkins()
            .OfType<BlockSkinData>()
            .FirstOrDefault(static skin => skin.Id == Configs.TormelSkins.DefaultBlockSkinId);

    /// <param name="name">The picture's name from now on.</param>
    /// <param name="blocks">Asked for when somebody first looks at it.</param>
    /// <param name="level">Counted from 0; some skins change their colours by it.</param>
    public static void Add(
        string name,
        Func<BlockData[]> blocks,
        BlockModelContainer models,
        int level = 0
    ) => Host.Current.Interface.Sprites.Photograph(name, () => Build(blocks(), models, level));

    internal static SceneTree Build(BlockData[] blocks, BlockModelContainer models, int level = 0)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        var (min, max) = (Vector3.Zero, Vector3.Zero);
        foreach (Vector3 cell in blocks.Select(static block => block.Position))
            (min, max) = (Vector3.Min(min, cell), Vector3.Max(max, cell));
        foreach (var block in blocks)
        {
            var node = scene.Create("block");
            node.LocalPosition = block.Position;
            node.LocalRotation = block.Rotation;
            new BlockVisuals(node).UpdateModel(
                models,
                block.BlockType,
                TormelUtil.InverseLerpV3(min, max, block.Position),
                block.Rotation,
                level,
                block.ModelOverride - 1,
                trailLook: null
            );
        }
        return scene;
    }
}
