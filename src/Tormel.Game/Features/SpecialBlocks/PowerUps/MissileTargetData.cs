namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>A missile's way: where it starts, the top of its arc, and the block that it hits.</summary>
public sealed record MissileTargetData(GameEntity TargetBlock, Vector3[] WayPoints);
