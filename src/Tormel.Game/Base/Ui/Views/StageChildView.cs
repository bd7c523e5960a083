namespace Tormel.Game.Base.Ui.Views;

/// <summary>A part of a view that needs to know the entity as well.</summary>
public abstract class StageChildView : Behaviour, IView
{
    public string Name
    {
        get => Node.Name;
        set => Node.Name = value;
    }

    public GameEntity? LinkedEntity { get; private set; }

    protected Contexts Contexts { get; private set; } = null!;

    public virtual void Link(Contexts contexts, GameEntity entity)
    {
        Contexts = contexts;
        LinkedEntity = entity;
    }

    public virtual void Unlink() => LinkedEntity = null;
}
