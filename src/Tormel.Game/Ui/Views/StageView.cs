namespace Tormel.Game.Ui.Views;

/// <summary>Shows one entity, and goes (back to its pool, if it has one) when the entity is destroyed.</summary>
public abstract class StageView : Behaviour, IView, IGameDestroyedListener
{
    public GameEntity? LinkedEntity { get; private set; }

    protected Contexts Contexts { get; private set; } = null!;

    /// <summary>Parts of the view that sit on other nodes and need the entity too.</summary>
    public List<StageChildView> ChildViews { get; } = [];

    public string Name
    {
        get => Node.Name;
        set => Node.Name = value;
    }

    public virtual void Link(Contexts contexts, GameEntity entity)
    {
        Contexts = contexts;
        LinkedEntity = entity;
        entity.Retain(this);
        Node.Active = true;
        entity.AddGameDestroyedListener(this);
        foreach (var child in ChildViews)
            child.Link(contexts, entity);
    }

    public virtual void Unlink()
    {
        if (LinkedEntity is not { } entity)
            return;
        LinkedEntity = null;
        if (entity is { isEnabled: true, hasGameDestroyedListener: true })
            entity.RemoveGameDestroyedListener(this);
        foreach (var child in ChildViews)
            child.Unlink();
        entity.Release(this);
    }

    void IGameDestroyedListener.OnDestroyed(GameEntity entity) => OnDestroyed(entity);

    protected virtual void OnDestroyed(GameEntity entity) => Cleanup(entity.isPooled);

    protected void Cleanup(bool isPooled)
    {
        if (!IsAlive)
            return;
        Unlink();
        if (isPooled)
        {
            Node.Active = false;
            ViewPools.Return(Contexts, this);
        }
        else
            Node.Destroy();
    }

    /// <summary>Whoever destroys the node of a view ends its link too.</summary>
    protected override void OnDestroy() => Unlink();
}
