namespace Tormel.Game.Builder.Links;

/// <summary>A small panel that follows an entity of the builder.</summary>
public interface IContextUiView : IView;
