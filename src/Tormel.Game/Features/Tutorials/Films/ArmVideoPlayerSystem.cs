namespace Tormel.Game.Features.Tutorials.Films;

sealed class ArmVideoPlayerSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.VideoTutorialPopupArmVideo.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasVideoTutorialPopupArmVideo;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var request in entities)
        {
            var film = request.videoTutorialPopupArmVideo.Value;
            if (!VideoTutorialPopupService.IsTutorialSeen(film.VideoTutorialKey))
                VideoTutorialPopupService.SpawnVideoPlayer(film);
            request.isDestroyed = true;
        }
    }
}
