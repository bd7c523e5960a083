namespace Tormel.Game.Base.Ui.Views;

/// <summary>
/// An entity can end so late in a frame that its view is never told. Such a view would stay on the screen without an
/// owner.
/// </summary>
public sealed class RemoveLostViewsSystem : ReactiveSystem<GameEntity>
{
    readonly GameContext game;
    readonly Dictionary<GameEntity, StageView> views = [];

    public RemoveLostViewsSystem(Contexts contexts)
        : base(contexts.game, GameMatcher.View.AddedOrRemoved())
    {
        game = contexts.game;
    }

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            if (views.Remove(entity, out var view) && IsLost(view, entity))
                view.Cleanup(isPooled: false);
            if (entity.hasView && entity.view.Value is StageView added)
                views[entity] = added;
        }
    }

    static bool IsLost(StageView view, GameEntity entity) =>
        view is { IsAlive: true, IsLinked: true, KnowsItsEnd: false }
        && view.LinkedEntity == entity
        && !entity.hasView;
}
