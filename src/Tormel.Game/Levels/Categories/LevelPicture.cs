using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Levels.Layouts;

namespace Tormel.Game.Levels.Categories;

/// <summary>The pile of a level, in the blocks that the player has chosen.</summary>
static class LevelPicture
{
    /// <param name="level">The layout, counted from 0.</param>
    public static string Of(int level)
    {
        var path = LevelService.GetCurrentLevelSet().GetLevelName(level);
        if (
            TormelUtil.GetSelectedBlockSkinData(Contexts.sharedInstance)
            is not { BlockModels: { } models } skin
        )
            return "pile-5";
        var name = $"{path} {skin.Id}";
        Host.Current.Interface.Sprites.Photograph(name, () => Build(path, models, level));
        return name;
    }

    static SceneTree Build(string path, BlockModelContainer models, int level)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        var blocks = LevelLibrary.Load(path)?.Blocks ?? [];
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
