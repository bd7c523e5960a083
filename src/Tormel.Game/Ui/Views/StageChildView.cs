namespace Tormel.Game.Ui.Views;

/// <summary>A part of a view on a node of its own.</summary>
public abstract class StageChildView : Behaviour, IView
{
    protected Contexts Contexts { get; private set; } = null!;
    protected GameEntity? LinkedEntity { get; private set; }

    public string Name
    {
        get => Node.Name;
        set => Node.Name = value;
    }

    public virtual void Link(Contexts contexts, GameEntity entity)
    {
        Contexts = contexts;
        LinkedEntity = entity;
    }

    public virtual void Unlink() => LinkedEntity = null;
}
