namespace Tormel.Game.Base.Ui.Modals;

/// <summary>
/// A view on one of the stacks. It is told to show, hide, suspend or resume; each calls back once when it is done. One that
/// fails on the way closes, since it would hold up the game.
/// </summary>
public abstract partial class ModalStageView : UiView, ITopModalListener, ITopModalRemovedListener
{
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddListener<ITopModalListener>(this);
        entity.AddListener<ITopModalRemovedListener>(this);
    }

    void ITopModalListener.OnTopModal(GameEntity entity) => Dare(() => OnTopModal(entity));

    void ITopModalRemovedListener.OnTopModalRemoved(GameEntity entity) =>
        Dare(() => OnTopModalRemoved(entity));

    public virtual void OnTopModal(GameEntity entity)
    {
        if (entity.hasModalState && entity.modalState.Value == ModalState.Resume)
            Resume();
        else
            Show();
    }

    public virtual void OnTopModalRemoved(GameEntity entity)
    {
        if (entity.hasModalState && entity.modalState.Value == ModalState.Suspend)
            Suspend();
        else if (!entity.isDestroyed)
            Hide();
    }

    /// <summary>Hides first, then goes.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        var isPooled = entity.isPooled;
        Hide(_ => Dare(() => Cleanup(isPooled)));
    }

    /// <summary>
    /// Nobody could use it, since something in it is broken. What the game waits for happens here: the next level begins, a
    /// reward is paid.
    /// </summary>
    protected virtual void Skip() { }

    /// <summary>Takes a step of its coming and going.</summary>
    protected void Dare(Action step)
    {
        // Nothing that is still on its way matters to one that has gone.
        if (!IsLinked)
            return;
        try
        {
            step();
        }
        catch (Exception error)
        {
            Report(error);
            if (LinkedEntity is { isEnabled: true, isDestroyed: false })
                GiveUp();
            else
                Drop();
        }
    }

    /// <summary>Closes it, and lets the game go on as if it had been answered.</summary>
    internal void GiveUp()
    {
        LinkedEntity.Abandon();
        try
        {
            Skip();
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    void Switch(bool on, Action<ModalStageView>? onComplete = null)
    {
        Node.Active = on;
        onComplete?.Invoke(this);
    }
}
