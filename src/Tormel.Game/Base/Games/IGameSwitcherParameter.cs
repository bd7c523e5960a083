namespace Tormel.Game.Base.Games;

/// <summary>Something that the next game should know when it starts.</summary>
public interface IGameSwitcherParameter;
