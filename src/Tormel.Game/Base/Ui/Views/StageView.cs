namespace Tormel.Game.Base.Ui.Views;

/// <summary>
/// Shows one entity, in the scene or in the interface. It hears when its entity ends and then goes back to its pool, or
/// for good. What it does wrong costs itself alone.
/// </summary>
public abstract class StageView : Behaviour, IView, IGameDestroyedListener
{
    readonly List<StageChildView> childViews = [];
    Scope? scope;

    public string Name
    {
        get => Node.Name;
        set => Node.Name = value;
    }

    /// <summary>The entity shown; the last one while the view waits in its pool.</summary>
    public GameEntity LinkedEntity { get; private set; } = null!;

    public bool IsLinked { get; private set; }

    /// <summary>It was told that its entity ended, and may still be on its way out.</summary>
    internal bool KnowsItsEnd { get; private set; }

    protected Contexts Contexts { get; private set; } = null!;

    /// <summary>Ends with the link: listeners, delayed calls and timelines of this showing belong here.</summary>
    protected Scope Scope => scope!;

    /// <summary>The thing in the scene that the view is put on.</summary>
    protected virtual Node CreateNode(string name) => new(name);

    /// <summary>Makes what never changes, once in the view's life.</summary>
    protected virtual void Make() { }

    internal void MakeNode(string name)
    {
        CreateNode(name).Add(this);
        Make();
    }

    public virtual void Link(Contexts contexts, GameEntity entity)
    {
        Contexts = contexts;
        LinkedEntity = entity;
        // The object must not become another entity while somebody here may still write to it.
        entity.Retain(this);
        IsLinked = true;
        KnowsItsEnd = false;
        scope = new Scope(Name, Host.Current, Host.Current.Scope);
        Node.Active = true;
        entity.AddListener<IGameDestroyedListener>(this);
        childViews.Clear();
        Node.CollectInChildren(childViews, includeInactive: true);
        foreach (var child in childViews)
            child.Link(contexts, entity);
    }

    /// <summary>
    /// Begins to listen in the next step. A listener registered with the link also hears of what made the entity, which the
    /// view shows already: sounds and effects would play as soon as it is there.
    /// </summary>
    protected void ListenLater(Action listen) =>
        Scope.After(
            0,
            () =>
            {
                // The entity may be gone, and the view hear of it only later in this step.
                if (LinkedEntity.isEnabled)
                    listen();
            },
            unscaled: true
        );

    public virtual void Unlink() => EndLink();

    void EndLink()
    {
        if (!IsLinked)
            return;
        IsLinked = false;
        if (LinkedEntity.isEnabled)
            LinkedEntity.RemoveListener<IGameDestroyedListener>(this);
        LinkedEntity.Release(this);
        try
        {
            foreach (var child in childViews)
                child.Unlink();
        }
        finally
        {
            scope?.End();
        }
    }

    void IGameDestroyedListener.OnDestroyed(GameEntity entity)
    {
        KnowsItsEnd = true;
        try
        {
            OnDestroyed(entity);
        }
        catch (Exception error)
        {
            Report(error);
            Drop();
        }
    }

    /// <summary>Writes down what it did wrong, with its name.</summary>
    internal void Report(Exception error) => Report(Name, error);

    internal static void Report(string name, Exception error)
    {
        error.Data["System"] = name;
        Host.Current.Settings.OnError(error);
    }

    /// <summary>Goes at once and never back to its pool: something in it is broken.</summary>
    internal void Drop()
    {
        try
        {
            Unlink();
        }
        catch (Exception error)
        {
            Report(error);
        }
        EndLink();
        Node.Destroy();
    }

    /// <summary>Its entity has ended.</summary>
    public virtual void OnDestroyed(GameEntity entity) => Cleanup(entity.isPooled);

    /// <summary>Goes back to its pool, or ends.</summary>
    public virtual void Cleanup(bool isPooled)
    {
        Unlink();
        if (isPooled && Contexts.game.GetEntityWithObjectPool(Name) is { } pool)
        {
            Node.Active = false;
            pool.objectPool.Value.Push(this);
        }
        else
            Node.Destroy();
    }

    protected override void OnDestroy()
    {
        if (IsLinked)
            Unlink();
    }
}
