/*
 * Adds a second set of blockers to the base view's test: the node shows only while both sets are
 * empty, and a change to either one runs UpdateVisible again.
 */
namespace Tormel.Game.Base.Ui.Blockers;

/// <summary>Part of the main track's interface; modes may hide it alone.</summary>
public abstract class DefaultGameUiView : GameUiView, IAnyDefaultGameUiBlockersListener
{
    public override bool IsVisible =>
        base.IsVisible && Contexts.game.defaultGameUiBlockers.Value.Count == 0;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddListener<IAnyDefaultGameUiBlockersListener>(this);
    }

    public virtual void OnAnyDefaultGameUiBlockers(GameEntity entity, HashSet<object> value) =>
        UpdateVisible();
}
