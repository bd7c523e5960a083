/*
 * Compares the config's switch with the one saved at the last start and does nothing if they
 * agree. Switched on, it marks the levels below the completed count as won; switched off, it sets
 * that count to the highest level reached.
 */
namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Carries progress over when the categories were switched on or off since the last start.</summary>
sealed class LevelCategoriesMigrationSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var isOn = Configs.Tormel.LevelCategoriesEnabled;
        if (isOn == LevelCategoriesSaves.Active.Value)
            return;
        LevelCategoriesSaves.Active.Value = isOn;
        if (isOn)
            MarkLevels();
        else
            contexts.game.ReplaceCompletedLevels(contexts.game.levelCategoriesHighestLevel.Value);
        contexts.game.isLevelCategoriesMigrated = true;
    }

    /// <summary>
    /// With 3 completed levels, levels 0, 1 and 2 are marked.
    /// </summary>
    static void MarkLevels()
    {
        for (var level = 0; level < LevelService.CompletedLevels; level++)
            LevelService.SetLevelComplete(level);
    }
}
