/*
 * Turns changes of an entity's top flag into calls of Show, Resume, Suspend or Hide, with the
 * modal state deciding which. The base versions only switch the node on or off; subclasses can
 * override them with motion.
 */
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.Modals;

/// <summary>
/// A view on one of the stacks. It is told to show, hide, suspend or resume; each calls back once when it is done.
/// </summary>
public abstract class ModalStageView : UiView, ITopModalListener, ITopModalRemovedListener
{
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddListener<ITopModalListener>(this);
        entity.AddListener<ITopModalRemovedListener>(this);
    }

    public virtual void OnTopModal(GameEntity entity)
    {
        if (entity.hasModalState && entity.modalState.Value == ModalState.Resume)
            Resume();
        else
            Show();
    }

    public virtual void OnTopModalRemoved(GameEntity entity)
    {
        // A destroyed entity is left out, because OnDestroyed does its own Hide and cleans up
        // after it.
        if (entity.hasModalState && entity.modalState.Value == ModalState.Suspend)
            Suspend();
        else if (!entity.isDestroyed)
            Hide();
    }

    /// <summary>Hides first, then goes.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        // Read before hiding, since an overriding Hide may call back later, when the entity may
        // have changed.
        var isPooled = entity.isPooled;
        Hide(_ => Cleanup(isPooled));
    }

    public virtual void Show(Action<ModalStageView>? onComplete = null) => Switch(true, onComplete);

    public virtual void Hide(Action<ModalStageView>? onComplete = null) =>
        Switch(false, onComplete);

    public virtual void Suspend(Action<ModalStageView>? onComplete = null) =>
        Switch(false, onComplete);

    public virtual void Resume(Action<ModalStageView>? onComplete = null) =>
        Switch(true, onComplete);

    /// <summary>
    /// Calls back at once. An override has to call back as well, or Cleanup does not run after
    /// OnDestroyed.
    /// </summary>
    void Switch(bool on, Action<ModalStageView>? onComplete)
    {
        Node.Active = on;
        onComplete?.Invoke(this);
    }
}
