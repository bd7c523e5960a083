namespace Tormel.Game.Main.GameScreen;

/// <summary>A tap beside all blocks hides the interface or brings it back.</summary>
public sealed class ResolveHideGameUiSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.RequestHideGameUi.Added())
{
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (Configs.Tormel.HideGameMenuOnEmptyClickFeature)
            contexts.game.isHideGameUi = !contexts.game.isHideGameUi;
    }
}
