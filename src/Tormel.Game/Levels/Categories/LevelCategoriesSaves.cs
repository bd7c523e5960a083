namespace Tormel.Game.Levels.Categories;

static class LevelCategoriesSaves
{
    /// <summary>The categories were on at the last start.</summary>
    public static readonly Saved<bool> Active = new("Tormel.LevelCategories.Active", false);

    /// <summary>The highest number of won levels that the player ever had.</summary>
    public static readonly Saved<int> HighestLevel = new("Tormel.LevelCategories.HighestLevel", 0);
    public static readonly Saved<bool> Unlocked = new("Tormel.LevelCategories.Unlocked", false);
    public static readonly Saved<bool> Seen = new("Tormel.LevelCategories.Seen", false);
}
