using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>The pile of a level, in the blocks that the player has chosen.</summary>
public static class LevelPicture
{
    /// <param name="level">The layout, counted from 0.</param>
    public static string Of(int level)
    {
        var path = LevelService.GetCurrentLevelSet().GetLevelName(level);
        return PilePicture.Of(path, () => LevelLibrary.Load(path)?.Blocks ?? [], level);
    }
}
