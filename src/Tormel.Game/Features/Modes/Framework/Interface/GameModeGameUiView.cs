using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.Modes.Framework.Interface;

/// <summary>
/// A part of a mode's interface, seen from the start of its level until it is won, also behind popups. Its name stands in the
/// mode's `OtherUiAssetReferences`, and it comes and goes with each level.
/// </summary>
public abstract class GameModeGameUiView
    : ModeOverlay,
        IAnyLevelCompleteListener,
        IAnyActiveModeListener,
        IAnyGameModeEndListener
{
    public override bool IsVisible =>
        Contexts.gameMode.hasDefaultGameModeUiConfig && !Contexts.game.isLevelComplete;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyLevelCompleteListener>(this);
        Scope.Listen<IAnyActiveModeListener>(this);
        Scope.Listen<IAnyGameModeEndListener>(this);
    }

    public void OnAnyLevelComplete(GameEntity entity) => UpdateVisible();

    public void OnAnyActiveMode(GameModeEntity entity, string value) => UpdateVisible();

    public void OnAnyGameModeEnd(
        GameModeEntity entity,
        GameModeEndType gameModeEndType,
        GameModeConfig gameModeConfig
    ) => UpdateVisible();
}
