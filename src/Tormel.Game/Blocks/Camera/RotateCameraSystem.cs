namespace Tormel.Game.Blocks.Camera;

/// <summary>A drag turns the pile, and so do the keys.</summary>
sealed class RotateCameraSystem(Contexts contexts) : IExecuteSystem
{
    const float Stillness = 0.5f;

    /// <summary>Keys lead as far up as this.</summary>
    const float Steepest = 0.95f;

    public void Execute()
    {
        var game = contexts.game;
        var pointer = Host.Current.Pointer;
        var keys = pointer.Held ? Vector2.Zero : LevelKeys.Turn;
        if (!IsAllowed() || (!pointer.Held && keys == Vector2.Zero))
        {
            if (game.hasCameraInput)
                game.RemoveCameraInput();
            return;
        }
        if (keys != Vector2.Zero)
        {
            TurnByKeys(keys);
            // Counts as a drag for whoever learns to turn the pile.
            game.ReplaceCameraInput(
                (game.hasCameraInput ? game.cameraInput.Value : default) + keys
            );
            return;
        }
        if (pointer.Down && !Host.Current.Interface.IsPointerOver)
        {
            game.ReplaceCameraInput(pointer.Position);
            return;
        }
        if (!game.hasCameraInput)
            return;
        var way = pointer.Position - game.cameraInput.Value;
        if (Math.Abs(way.X) <= Stillness && Math.Abs(way.Y) <= Stillness)
            return;
        TurnByMouse(way);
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

    /// <summary>About the axes of the view, so that the pile goes where the hand goes.</summary>
    void TurnByMouse(Vector2 way)
    {
        CameraService.IsTurnedByKeys = false;
        Turn((rig, arm) => Turned(arm, way, rig.Up, rig.Right));
    }

    /// <summary>About an upright axis, so that the pile doesn't lean in the end.</summary>
    void TurnByKeys(Vector2 way)
    {
        CameraService.IsTurnedByKeys = true;
        Turn(
            (rig, arm) =>
            {
                var up = CameraService.UprightAxis(rig);
                var right = Vector3.Normalize(Vector3.Cross(up, -arm));
                var turned = Turned(arm, way, up, right);
                // Beyond the top, left and right would change places.
                return Steepness(turned) > Math.Max(Steepest, Steepness(arm))
                    ? Turned(arm, way with { Y = 0 }, up, right)
                    : turned;
            }
        );
    }

    /// <param name="turn">The new way from the middle of the level to the rig, from the old one.</param>
    void Turn(Func<Node, Vector3, Vector3> turn)
    {
        var game = contexts.game;
        if (!game.hasLevelBounds || game.cameraEntity is not { hasPosition3: true } camera)
            return;
        var center = game.levelBounds.Value.Center;
        var rig = camera.view.Value.Node;
        camera.ReplacePosition3(center + turn(rig, camera.position3.Value - center));
        game.isCameraRotated = true;
    }

    static Vector3 Turned(Vector3 arm, Vector2 way, Vector3 up, Vector3 right)
    {
        var speed = Configs.Tormel.CameraRotationSpeed * Host.Current.Clock.Delta;
        arm = Vector3.Transform(arm, About(up, way.X * speed.X));
        return Vector3.Transform(arm, About(right, way.Y * speed.Y));
    }

    /// <summary>0 for a level view, 1 for one from right above or below.</summary>
    static float Steepness(Vector3 arm) => Math.Abs(arm.Y) / arm.Length();

    static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
}
