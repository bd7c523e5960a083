namespace Tormel.Library.Levels;

/// <summary>By what several generated levels are compared.</summary>
public enum DifficultyType
{
    None = -1,
    SolvedStates = 0,
    AvailableMoves = 1,
}
