namespace Tormel.Game.Base.Games;

/// <summary>Start with this level, counted from 1.</summary>
public sealed record GameSwitcherStartLevelParameter(int Level) : IGameSwitcherParameter;
