namespace Tormel.Library.Levels;

/// <summary>How hard the next free block is to find while a level is played.</summary>
/// <param name="Open">About as many blocks are free at a time, in whatever order the player taps.</param>
/// <param name="FirstOpen">Blocks that are free before the first tap; 0 leaves it to <paramref name="Open"/>.</param>
/// <param name="Lures">How much blocks are preferred whose next cell is free long before their way is.</param>
/// <param name="Paint">How much the wanted ways count against all this.</param>
public sealed record SearchStyle(float Open, int FirstOpen, float Lures, float Paint);
