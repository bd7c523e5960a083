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
        PilePicture.Add(name, () => LevelLibrary.Load(path)?.Blocks ?? [], models, level);
        return name;
    }
}
