using Tormel.Game.Levels.Flow;
using Tormel.Game.Ui.Modals;

namespace Tormel.Game.Levels.Camera;

/// <summary>A drag turns the pile, and so do the keys.</summary>
sealed class RotateCameraSystem(Contexts contexts) : IExecuteSystem
{
    const float Stillness = 0.5f;

    public void Execute()
    {
        var game = contexts.game;
        var pointer = Host.Current.Pointer;
        if (!IsAllowed())
        {
            if (game.hasCameraInput)
                game.RemoveCameraInput();
            return;
        }
        if (LevelKeys.Turn != Vector2.Zero)
            Turn(LevelKeys.Turn);
        if (pointer.Down && !Host.Current.Interface.IsPointerOver)
        {
            game.ReplaceCameraInput(pointer.Position);
            game.isCameraRotated = false;
            return;
        }
        if (!game.hasCameraInput)
            return;
        var way = pointer.Position - game.cameraInput.Value;
        if (Math.Abs(way.X) <= Stillness && Math.Abs(way.Y) <= Stillness)
            return;
        Turn(way);
        game.ReplaceCameraInput(pointer.Position);
    }

    bool IsAllowed()
    {
        var game = contexts.game;
        return !Host.Current.Pointer.Up
            && !contexts.gameState.isPause
            && !ModalService.Instance.HasAnyModalUi
            && game.touchedBlockEntity == null
            && !game.isLevelFailed
            && !game.isLevelComplete
            && game.grabbedBombEntity == null
            && game.hasCurrentLevel
            && Host.Current.Pointer.Touches.Count <= 1
            && !game.isOverlayTutorialCameraLocked
            && (
                game is { hasLevelType: true, levelType.Value: LevelService.Challenge }
                || game.currentLevel.Value >= Configs.Tormel.CameraTutorialLevel
            );
    }

    void Turn(Vector2 way)
    {
        var game = contexts.game;
        if (!game.hasLevelBounds || game.cameraEntity is not { hasPosition3: true } camera)
            return;
        var center = game.levelBounds.Value.Center;
        var rig = camera.view.Value.Node;
        var speed = Configs.Tormel.CameraRotationSpeed * Host.Current.Clock.Delta;
        var arm = camera.position3.Value - center;
        arm = Vector3.Transform(arm, About(rig.Up, way.X * speed.X));
        arm = Vector3.Transform(arm, About(rig.Right, way.Y * speed.Y));
        camera.ReplacePosition3(center + arm);
        game.isCameraRotated = true;
    }

    static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
}
