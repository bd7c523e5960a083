namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>Key and lock of a level, which is counted from 1.</summary>
public sealed record KeyLockLevelData(int Level, KeyLockPositionData Positions);
