/*
 * Creates the canvas views of a mode whenever its DefaultGameModeUiConfig is added. Execute makes
 * the operations bar if the config wants one and none is alive, then a view for each other asset.
 * Create marks them all to be cleaned up with the level.
 */
namespace Tormel.Game.Features.Modes.Framework.Interface;

/// <summary>Puts the mode's interface in the place of the main track's. It goes with the level and comes with the next.</summary>
sealed class GenerateGameModeUiSystem(Contexts contexts)
    : ReactiveSystem<GameModeEntity>(
        contexts.gameMode,
        GameModeMatcher.DefaultGameModeUiConfig.Added()
    )
{
    readonly Group<GameEntity> bars = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.GameModeOperationsUi).NoneOf(GameMatcher.Destroyed)
    );

    protected override void Execute(List<GameModeEntity> entities)
    {
        // The mode can end between the adding of the config and this run; nothing is built then.
        if (contexts.gameMode.hasGameModeEnd)
            return;
        var config = contexts.gameMode.defaultGameModeUiConfig.Value;
        // Destroyed bars don't count, so the old level's bar can't keep the new one from
        // appearing.
        if (config.IsOperationsUiActive && bars.Count == 0)
        {
            var bar = Create(ViewAssets.NameOf<GameModeOperationsUiView>(), config);
            bar.isGameModeOperationsUi = true;
            bar.isOperationUiRestartButtonActive = config.RestartButtonActive;
        }
        foreach (var view in config.OtherUiAssetReferences)
            Create(view.Name, config);
    }

    GameEntity Create(string asset, DefaultGameModeUiConfig config)
    {
        var view = contexts.game.CreateGameCanvasView(asset);
        view.isGameModeUi = true;
        view.isGameModeUiDarkMode = config.DarkModeActive;
        view.isCleanUpWithLevel = true;
        return view;
    }
}
