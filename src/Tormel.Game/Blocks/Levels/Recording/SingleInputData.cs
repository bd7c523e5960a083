namespace Tormel.Game.Blocks.Levels.Recording;

/// <summary>One touch: where it went, and seconds since the one before.</summary>
public sealed record SingleInputData(InputType InputType, float Interval, List<Vector2> Positions);
