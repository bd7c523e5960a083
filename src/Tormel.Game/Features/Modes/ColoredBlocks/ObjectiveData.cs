namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>How many blocks of a colour are to be cleared.</summary>
public sealed record ObjectiveData(ObjectiveColor ObjectiveColor, int ObjectiveCount);
