namespace Tormel.Game.Base.Ui.ConditionalViews;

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
            if (request.conditionalUiView.Value.CancelCondition?.Invoke() == true)
            {
                request.RemoveConditionalUiView();
                request.isDestroyed = true;
            }
        foreach (var request in requests.ToArray())
        {
            var (mayShow, _, show) = request.conditionalUiView.Value;
            if (!mayShow())
                continue;
            show();
            request.RemoveConditionalUiView();
        }
    }
}
