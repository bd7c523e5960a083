/*
 * Loads the flags for seen and unlocked at start and saves each once it comes on. A change of
 * completed levels and the seen flag both lead to Execute, which checks seen first and then the
 * unlocking, and reads the context, not the entities it is given.
 */
namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Remembers whether the player may choose levels and has looked at them.</summary>
sealed class LevelCategoriesFlagsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.CompletedLevels.Added(),
        GameMatcher.LevelCategoriesSeen.Added()
    ),
        IInitializeSystem
{
    /// <summary>
    /// Levels count from 0, so winning the fifth one unlocks the choice.
    /// </summary>
    const int LastLevelBefore = 4;

    static bool IsOn => Configs.Tormel.LevelCategoriesEnabled;

    public void Initialize()
    {
        // Seen is loaded either way, but a saved unlock is left out of the context while the
        // categories are off; the save keeps it.
        contexts.game.isLevelCategoriesSeen = LevelCategoriesSaves.Seen.Value;
        if (IsOn)
            contexts.game.isLevelCategoriesUnlocked = LevelCategoriesSaves.Unlocked.Value;
    }

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.isLevelCategoriesSeen && !LevelCategoriesSaves.Seen.Value)
            LevelCategoriesSaves.Seen.Value = true;
        if (
            !IsOn
            || contexts.game.isLevelCategoriesUnlocked
            || !LevelService.IsLevelComplete(LastLevelBefore)
        )
            return;
        contexts.game.isLevelCategoriesUnlocked = true;
        LevelCategoriesSaves.Unlocked.Value = true;
        Tracking.Instance.Track(
            "temp_event",
            ("event", "fdx_level_unlock"),
            ("details", "level_difficulty:medium_and_hard")
        );
    }
}
