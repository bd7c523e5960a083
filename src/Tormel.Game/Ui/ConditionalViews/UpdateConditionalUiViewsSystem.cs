namespace Tormel.Game.Ui.ConditionalViews;

/// <summary>What may be called off and shown at once is called off.</summary>
public sealed class UpdateConditionalUiViewsSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> requests = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ConditionalUiView).NoneOf(GameMatcher.Destroyed)
    );

    public void Execute()
    {
        if (requests.Count == 0)
            return;
        foreach (var request in requests.ToArray())
        {
            var (shows, cancels, show) = request.conditionalUiView.Value;
            if (cancels?.Invoke() == true)
            {
                request.RemoveConditionalUiView();
                request.isDestroyed = true;
            }
            else if (shows())
            {
                show();
                request.RemoveConditionalUiView();
            }
        }
    }
}
