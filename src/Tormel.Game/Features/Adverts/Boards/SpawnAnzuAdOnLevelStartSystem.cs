/*
 * Waits for the configured delay after StartLevel is added, then calls SpawnAnzuAd. That method
 * checks again whether boards are enabled, so adverts switched off during the wait leave the level
 * without one.
 */
namespace Tormel.Game.Features.Adverts.Boards;

/// <summary>A moment after a level has begun, its board stands there.</summary>
sealed class SpawnAnzuAdOnLevelStartSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added())
{
    protected override bool Filter(GameEntity entity) => AnzuAdsService.AreAnzuAdsEnabled;

    protected override void Execute(List<GameEntity> entities) =>
        LevelService.Scope.After(
            Configs.AnzuAds.LevelPlacements.LevelStartAdSpawnDelay,
            static () => AnzuAdsService.SpawnAnzuAd(),
            slot: "poster",
            unscaled: true
        );
}
