namespace Tormel.Game.Blocks.Camera;

/// <summary>A window of another form has more or less room for the pile: the camera comes closer or steps back.</summary>
sealed class FitCameraToWindowSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelBounds.Added()),
        IInitializeSystem,
        ITearDownSystem
{
    /// <summary>The room for which the camera stands where it is. A mode may leave the pile more or less of it.</summary>
    float height = PlayArea.Height;

    protected override void Trigger() => height = PlayArea.Height;

    public void Initialize() => Host.Current.Screen.Resized += Fit;

    public void TearDown() => Host.Current.Screen.Resized -= Fit;

    void Fit()
    {
        var before = height;
        height = PlayArea.Height;
        var game = contexts.game;
        // A window may change its size before the first level has placed the camera.
        if (
            height == before
            || !game.hasLevelBounds
            || game.cameraEntity is not { hasPosition3: true } camera
        )
            return;
        var center = game.levelBounds.Value.Center;
        var away = camera.position3.Value - center;
        camera.ReplacePosition3(center + away * before / height);
        var back = away.Length() * (before / height - 1);
        var (start, end) = Host.Current.Scene.Mist;
        Host.Current.Scene.Mist = (start + back, end + back);
    }
}
