namespace Tormel.Game.Features.MainTrack.Categories;

static class LevelCategoriesSaves
{
    /// <summary>The categories were on at the last start.</summary>
    public static readonly Saved<bool> Active = new("Tormel.LevelCategories.Active", false);

    public static readonly Saved<bool> Unlocked = new("Tormel.LevelCategories.Unlocked", false);
    public static readonly Saved<bool> Seen = new("Tormel.LevelCategories.Seen", false);
}
