using System.Globalization;

namespace Tormel.Game.Levels.Categories;

/// <summary>Takes over other borders between the categories, if they make sense as a whole.</summary>
sealed class InitializeLevelCategoriesSystem : IInitializeSystem
{
    public void Initialize()
    {
        if (!Configs.Tormel.LevelCategoriesEnabled)
            return;
        var text = Configs.Tormel.RemoteLevelCategories;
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
        var pieces = text.Split(';', StringSplitOptions.RemoveEmptyEntries);
        var borders = new int[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
            if (
                !int.TryParse(pieces[i], CultureInfo.InvariantCulture, out borders[i])
                || borders[i] <= (i == 0 ? 0 : borders[i - 1])
            )
                return null;
        return borders.Length >= 3 ? borders : null;
    }
}
