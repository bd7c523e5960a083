namespace Tormel.Game.Builder.Links;

/// <summary>Shows an entity of the builder.</summary>
public interface IView : Tormel.Game.Base.Ui.Views.IView
{
    void Link(Contexts contexts, BrisquellEntity entity);

    void Tormel.Game.Base.Ui.Views.IView.Link(Contexts contexts, GameEntity entity) { }
}
