/*
 * Opens the popup of a requested film if it is still unseen and a player exists under its key. The
 * request supplies only that key; asset name and save flag come from the data stored with the
 * player.
 */
namespace Tormel.Game.Features.Tutorials.Films;

sealed class ShowVideoTutorialPopupSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ShowVideoTutorialPopup.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasShowVideoTutorialPopup;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var request in entities)
        {
            var key = request.showVideoTutorialPopup.Value.VideoTutorialKey;
            // Checked before the player lookup, so a seen film without a player is not logged as
            // an error.
            if (VideoTutorialPopupService.IsTutorialSeen(key))
                continue;
            if (contexts.game.GetEntityWithVideoTutorialVideoPlayer(key) is { } player)
                Open(player.videoTutorialVideoPlayer.VideoTutorialData);
            else
                Log.Error(
                    $"Trying to show a video that is not armed. Arm video tutorial with key: {key}"
                );
        }
    }

    void Open(VideoTutorialData film) =>
        contexts
            .game.CreateGamePopup(film.PopupAssetReference.Name)
            .AddVideoTutorialPopup(film.AutoSaveIsTutorialSeen, film.VideoTutorialKey);
}
