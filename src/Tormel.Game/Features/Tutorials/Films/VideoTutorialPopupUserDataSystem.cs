/*
 * Stores the seen mark for each key that is added, which makes IsTutorialSeen true and later show
 * requests for that film skipped.
 */
namespace Tormel.Game.Features.Tutorials.Films;

sealed class VideoTutorialPopupUserDataSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.VideoTutorialPopupSeenKey.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasVideoTutorialPopupSeenKey;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var seen in entities)
            VideoTutorialPopupService.SaveTutorialSeen(seen.videoTutorialPopupSeenKey.Value);
    }
}
