using Tormel.Game.Ui.Blockers;

namespace Tormel.Game.Modes.Framework.Interface;

/// <summary>
/// A part of a mode's interface, seen from the start of its level until it is won. Its name stands in the mode's
/// `OtherUiAssetReferences`, and it comes and goes with each level.
/// </summary>
public abstract class GameModeGameUiView
    : GameUiView,
        IAnyLevelCompleteListener,
        IAnyActiveModeListener,
        IAnyGameModeEndListener
{
    public override bool IsVisible =>
        Contexts.gameMode.hasDefaultGameModeUiConfig && !Contexts.game.isLevelComplete;

    /// <summary>What is played, over the sky.</summary>
    protected static UiLabel SkyTitle(string text)
    {
        var title = Kit.Text(text, UiLabelStyle.Sky, TextAlign.Center).Sized(640, 90);
        title.Shadow = new(Configs.Theme.SkyTextShadow, 7);
        return title.At(new(0.5f, 1), y: -84);
    }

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
