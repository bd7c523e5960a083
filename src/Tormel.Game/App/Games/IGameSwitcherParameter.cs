namespace Tormel.Game.App.Games;

/// <summary>Something that the next game should know when it starts.</summary>
public interface IGameSwitcherParameter;
