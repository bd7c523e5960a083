namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>A few levels that follow each other in one category. Levels are counted from 0.</summary>
/// <param name="Done">How many of them are won, if they are won in their order.</param>
public sealed record LevelGroup(int First, int Count, int Done)
{
    public int End => First + Count;
    public string Name => Localization.Current.LevelCategoriesGroup($"{First + 1}", $"{End}");
    public bool IsDone => Done >= Count;

    /// <summary>The first group of a category is never closed.</summary>
    public bool IsOpen { get; init; }

    public bool Holds(int level) => level >= First && level < End;

    public static IEnumerable<LevelGroup> Of(int category)
    {
        var start = LevelService.GetCategoryStartLevel(category);
        var end = start + LevelService.GetCategoryLevelCount(category);
        var left = LevelService.GetCompleteLevelsForCategory(category);
        var size = Math.Max(1, Configs.Tormel.LevelCategoriesDivisionSize);
        for (var first = start; first < end; first += size)
        {
            var count = Math.Min(size, end - first);
            yield return new(first, count, Math.Min(left, count))
            {
                IsOpen = first == start || LevelService.IsLevelComplete(first - 1),
            };
            left = Math.Max(0, left - count);
        }
    }
}
