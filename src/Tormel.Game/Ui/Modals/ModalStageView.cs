using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.Modals;

/// <summary>
/// A screen or popup on its stack. It is told to show, hide, suspend (something came above it) and resume, and calls
/// back once when it has done so.
/// </summary>
public abstract class ModalStageView : StageView, ITopModalListener, ITopModalRemovedListener
{
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddTopModalListener(this);
        entity.AddTopModalRemovedListener(this);
    }

    public override void Unlink()
    {
        if (LinkedEntity is { isEnabled: true } entity)
        {
            if (entity.hasTopModalListener)
                entity.RemoveTopModalListener(this);
            if (entity.hasTopModalRemovedListener)
                entity.RemoveTopModalRemovedListener(this);
        }
        base.Unlink();
    }

    public void OnTopModal(GameEntity entity)
    {
        if (entity.modalState.Value == ModalState.Resume)
            Resume();
        else
            Show();
    }

    public void OnTopModalRemoved(GameEntity entity)
    {
        if (entity is { hasModalState: true, modalState.Value: ModalState.Suspend })
            Suspend();
        else if (!entity.isDestroyed)
            Hide();
    }

    protected override void OnDestroyed(GameEntity entity)
    {
        var isPooled = entity.isPooled;
        Hide(() => Cleanup(isPooled));
    }

    public virtual void Show(Action? onComplete = null) => Activate(true, onComplete);

    public virtual void Hide(Action? onComplete = null) => Activate(false, onComplete);

    public virtual void Suspend(Action? onComplete = null) => Activate(false, onComplete);

    public virtual void Resume(Action? onComplete = null) => Activate(true, onComplete);

    void Activate(bool isActive, Action? onComplete)
    {
        Node.Active = isActive;
        onComplete?.Invoke();
    }
}
