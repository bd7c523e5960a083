namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>A colour that blocks are cleared by.</summary>
public sealed record ObjectiveColor(Color Color);
