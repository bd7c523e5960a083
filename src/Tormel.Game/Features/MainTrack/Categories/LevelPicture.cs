using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>The pile of a level, in the blocks that the player has chosen.</summary>
public static class LevelPicture
{
    const string Layer = """
        .<^^>.
        <^..>v
        ....>v
        ...>v.
        ..<v..
        ..<v..
        ......
        ..<v..
        """;

    const string QuestionMark = $"Question mark\n\n{Layer}\n\n{Layer}";

    /// <summary>Stands for a level that nobody knows yet.</summary>
    public static string Surprise =>
        PilePicture.Of("surprise level", static () => LevelText.Read("surprise", QuestionMark));

    /// <param name="level">The layout, counted from 0.</param>
    public static string Of(int level)
    {
        var path = LevelService.GetCurrentLevelSet().GetLevelName(level);
        return PilePicture.Of(path, () => LevelLibrary.Load(path)?.Blocks ?? [], level);
    }
}
