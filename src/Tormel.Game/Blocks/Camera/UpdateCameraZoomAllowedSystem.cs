namespace Tormel.Game.Blocks.Camera;

sealed class UpdateCameraZoomAllowedSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> powerUps = contexts.game.GetGroup(GameMatcher.ActivePowerUp);

    public void Execute()
    {
        var game = contexts.game;
        game.isCameraZoomAllowed =
            !contexts.gameState.isPause
            && powerUps.Count == 0
            && game.blockingLevelCompleteEntity == null
            && !ModalService.Instance.HasAnyModalUi
            && game.grabbedBombEntity == null
            && game.hasCurrentLevel
            && !game.isLevelComplete
            && !game.isLevelFailed
            && (!game.hasLevelType || game.levelType.Value != LevelService.Challenge)
            && game.currentLevel.Value >= Configs.Tormel.CameraZoomTutorialLevel - 1;
    }
}
