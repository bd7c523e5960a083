namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>Why a level can't be played, and where.</summary>
public sealed record LevelFault(Vector3Int? Cell, string Reason)
{
    public override string ToString() =>
        Cell is { } c ? $"cell ({c.X}, {c.Y}, {c.Z}): {Reason}" : Reason;
}
