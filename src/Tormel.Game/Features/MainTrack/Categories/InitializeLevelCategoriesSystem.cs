using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Takes over other borders between the categories, if they make sense as a whole.</summary>
sealed class InitializeLevelCategoriesSystem : IInitializeSystem
{
    public void Initialize()
    {
        var text = Configs.Tormel.RemoteLevelCategories;
        if (!Configs.Tormel.LevelCategoriesEnabled || text.Length == 0)
            return;
        if (Read(text) is not { } borders)
        {
            Log.Error(
                $"Remote config for categories {text} could not be parsed to int on all values"
            );
            return;
        }
        Configs.Tormel.LevelCategories.Clear();
        Configs.Tormel.LevelCategories.AddRange(borders);
    }

    /// <summary>There are three categories, and none may be empty.</summary>
    internal static int[]? Read(string text)
    {
        var borders = NumberList.Read(text.Split(';', StringSplitOptions.RemoveEmptyEntries));
        if (borders is not { Length: >= 2 })
            return null;
        var last = 0;
        foreach (var border in borders)
        {
            if (border <= last)
                return null;
            last = border;
        }
        return borders;
    }
}
