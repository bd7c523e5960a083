/*
 * Shows its node only while the set of blockers is empty. Link registers the view as a listener,
 * and each change that is reported sets the node again.
 */
namespace Tormel.Game.Base.Ui.Blockers;

/// <summary>Part of the game's interface: away while anything blocks it.</summary>
public abstract class GameUiView : UiView, IAnyGameUiBlockersListener
{
    public virtual bool IsVisible => Contexts.game.gameUiBlockers.Value.Count == 0;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddListener<IAnyGameUiBlockersListener>(this);
        // Sets the first state without waiting for a change.
        UpdateVisible();
    }

    public virtual void UpdateVisible() => Node.Active = IsVisible;

    public virtual void OnAnyGameUiBlockers(GameEntity entity, HashSet<object> value) =>
        UpdateVisible();
}
