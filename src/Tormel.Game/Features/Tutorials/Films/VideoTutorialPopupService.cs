namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>Which films were seen, and the players of those that are ready.</summary>
public static class VideoTutorialPopupService
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Gets a film ready, unless it was seen.</summary>
    public static void Arm(VideoTutorialData film) =>
        Game.CreateEntity().AddVideoTutorialPopupArmVideo(film);

    /// <summary>Opens the popup of a film that is ready, unless it was seen.</summary>
    public static void Show(VideoTutorialData film) =>
        Game.CreateEntity().AddShowVideoTutorialPopup(film);

    /// <summary>Upper and lower case make no difference, on a Turkish system neither.</summary>
    public static string TutorialSeenKey(string key) => key.ToUpperInvariant() + "_TUTORIAL_SEEN";

    public static bool IsTutorialSeen(string key) =>
        Host.Current.Store.GetInt(TutorialSeenKey(key)) == 1;

    public static void SaveTutorialSeen(string key) =>
        Host.Current.Store.SetInt(TutorialSeenKey(key), 1);

    public static void SpawnVideoPlayer(VideoTutorialData film)
    {
        if (Game.GetEntityWithVideoTutorialVideoPlayer(film.VideoTutorialKey) != null)
            return;
        var player = new Node(film.VideoTutorialKey).Add(
            new VideoPlayer(Film.Load(film.VideoTutorialKey))
        );
        Host.Current.Scene.Add(player.Node);
        Game.CreateEntity().AddVideoTutorialVideoPlayer(film.VideoTutorialKey, player, film);
    }

    public static void RestartVideo(string key) =>
        Game.GetEntityWithVideoTutorialVideoPlayer(key)
            ?.videoTutorialVideoPlayer.VideoPlayer.Restart();

    public static void RemoveVideo(string key)
    {
        if (Game.GetEntityWithVideoTutorialVideoPlayer(key) is not { } entity)
            return;
        entity.videoTutorialVideoPlayer.VideoPlayer.Node.Destroy();
        entity.isDestroyed = true;
    }
}
