namespace Tormel.Game.Main.Developer.AutoPlay;

/// <summary>Presses the first button of a popup some time after it has come, while the bot plays.</summary>
abstract class AutoPlayCloseSystem(Contexts contexts, double seconds)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.View.Added())
{
    protected abstract bool IsMeant(GameEntity view);

    protected abstract bool IsOn(AutoPlayCheats bot);

    protected override bool Filter(GameEntity entity) =>
        entity.hasView
        && IsMeant(entity)
        && AutoPlayCheats.Instance is { AutoPlayIsRunning: true } bot
        && IsOn(bot);

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var view in entities.Select(static entity => entity.view.Value.Node))
            Host.Current.Scope.After(seconds, () => PressFirstButton(view), unscaled: true);
    }

    static void PressFirstButton(Node view)
    {
        var buttons = new List<UiButtonBase>();
        if (view.IsAlive)
            view.CollectInChildren(buttons);
        buttons.FirstOrDefault()?.OnPointerClick(new PointerEvent());
    }
}
