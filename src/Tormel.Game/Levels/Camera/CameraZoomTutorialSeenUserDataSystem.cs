namespace Tormel.Game.Levels.Camera;

sealed class CameraZoomTutorialSeenUserDataSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CameraZoomTutorialSeen.Added()),
        IInitializeSystem,
        ITearDownSystem
{
    static readonly Saved<bool> seen = new("Tormel.CameraZoom.TutorialSeen", false);

    public void Initialize() => contexts.game.isCameraZoomTutorialSeen = seen.Value;

    public void TearDown() => Execute();

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities) => seen.Value = true;
}
