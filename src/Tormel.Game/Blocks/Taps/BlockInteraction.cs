using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Blocks.Taps;

/// <summary>Which block a tap meets, and whether it counts at the moment.</summary>
public static class BlockInteraction
{
    static readonly Matcher<GameEntity> locked = GameMatcher.AnyOf(
        GameMatcher.PvpModeStartCountDownActive,
        GameMatcher.OverlayTutorialBlockInteractionLocked,
        GameMatcher.PowerUpBlockInteractionLocked
    );

    /// <summary>The block under a screen point, if it can be reached.</summary>
    public static GameEntity? FindBlock(Contexts contexts, Vector2 point)
    {
        var scene = Host.Current.Scene;
        return
            scene.MainCamera is { } camera
            && scene.Colliders.Ray(camera.ScreenPointToRay(point), out var hit)
            && hit.Node.GetInParents<BlockView>()?.LinkedEntity is { } block
            && !LiesTooDeep(contexts.game, block)
            ? block
            : null;
    }

    /// <summary>
    /// Blocks take no taps now. Whoever has a reason of its own for that takes a <see cref="TapLock"/>; this list doesn't
    /// grow.
    /// </summary>
    public static bool IsDisabled(Contexts contexts)
    {
        var game = contexts.game;
        return TapLock.IsAny
            || game.GetGroup(locked).Count > 0
            || contexts.gameState.isPause
            || game.isLevelFailed
            || game.isLevelComplete
            || !game.isAllFadeInComplete
            || ModalService.Instance.HasAnyModalUi
            || IsLearningToTurn(game)
            || Host.Current.Pointer.Touches.Count > 1;
    }

    /// <summary>Of the endless mode's layers only the upper ones can be reached.</summary>
    public static bool LiesTooDeep(GameContext game, GameEntity block) =>
        block.hasEndlessLayer
        && game.hasEndlessMaxLayer
        && block.endlessLayer.Value >= game.endlessMaxLayer.Value - 1;

    /// <summary>Blocks wait until the player has turned the pile for the first time.</summary>
    internal static bool IsLearningToTurn(GameContext game) =>
        game is { hasTutorialStep: true, tutorialStep.Value: 1 }
        && Configs.Tormel.LockGameplayForRotateTutorial;
}
