namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>Moves and kinds of blocks in a level; of each kind there must be a multiple of three.</summary>
public sealed record MatchBlocksArrangementInLevel(
    int MoveCount,
    MatchBlockPositionData[] Positions
);
