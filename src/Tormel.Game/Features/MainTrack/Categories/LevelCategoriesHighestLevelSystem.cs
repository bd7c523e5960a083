namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Choosing an old level doesn't take back how far the player had come.</summary>
sealed class LevelCategoriesHighestLevelSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CompletedLevels.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasCompletedLevels;

    protected override void Execute(List<GameEntity> entities)
    {
        var highest = contexts.game.levelCategoriesHighestLevel.Value;
        if (LevelService.CompletedLevels > highest)
            contexts.game.ReplaceLevelCategoriesHighestLevel(LevelService.CompletedLevels);
    }
}
