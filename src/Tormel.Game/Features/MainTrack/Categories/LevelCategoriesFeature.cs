namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Easy, medium and hard levels, of which the player can choose any that was reached.</summary>
sealed class LevelCategoriesFeature : Feature
{
    public LevelCategoriesFeature(Contexts contexts)
    {
        Add(new InitializeLevelCategoriesSystem());
        Add(new LevelCategoriesMigrationSystem(contexts));
        Add(new LevelCategoriesFlagsSystem(contexts));
        Add(new LevelCategoriesHighestLevelSystem(contexts));
    }
}
