namespace Tormel.Game.Features.SpecialBlocks.ColorReactions;

/// <summary>Cells of the blocks that stand still on a level, which is counted from 1.</summary>
public sealed record ColorReactionLevelData(int Level, Vector3Int[] ColorReactionBlockPositions);
