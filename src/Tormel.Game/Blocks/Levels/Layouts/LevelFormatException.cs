namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>A level file that the game refuses, by level, cell and reason.</summary>
public sealed class LevelFormatException(string level, LevelFault fault)
    : Exception($"{level}, {fault}")
{
    public string Level { get; } = level;
    public LevelFault Fault { get; } = fault;
}
