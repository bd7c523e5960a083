namespace Tormel.Game.Base.Ui.Views;

/// <summary>Shows an entity in the scene or in the interface.</summary>
public interface IView
{
    string Name { get; set; }
    Node Node { get; }

    void Link(Contexts contexts, GameEntity entity);
    void Unlink();
}
