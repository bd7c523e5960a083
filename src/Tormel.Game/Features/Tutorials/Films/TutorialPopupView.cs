/*
 * Plays an armed film from its beginning in a popup, and on the answer removes the player and, if
 * the film wants it, requests the seen mark.
 */
namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>A film with its title and a line of text below.</summary>
[ViewAsset("VideoTutorialPopup")]
public sealed class TutorialPopupView : SimplePopup
{
    protected override void Build()
    {
        var key = LinkedEntity.videoTutorialPopup.TutorialSeenKey;
        // Title, film and text all come from the player, so without one nothing is added.
        if (Contexts.game.GetEntityWithVideoTutorialVideoPlayer(key) is not { } armed)
            return;
        VideoTutorialPopupService.RestartVideo(key);
        var player = armed.videoTutorialVideoPlayer.VideoPlayer;
        Add(
            Kit.Title(player.Film.Title),
            new FilmView(player),
            Kit.Copy(player.Film.Text),
            MainAnswer(Localization.KeyFilmGotIt, () => Leave(key))
        );
    }

    void Leave(string key)
    {
        VideoTutorialPopupService.RemoveVideo(key);
        // VideoTutorialPopupUserDataSystem reacts to this entity and does the saving.
        if (LinkedEntity.videoTutorialPopup.AutoSaveIsTutorialSeen)
            Contexts.game.CreateEntity().AddVideoTutorialPopupSeenKey(key);
    }
}
