using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Levels.Making;

/// <summary>What a designer asks of a level.</summary>
/// <param name="Shape">Name of the shape's file.</param>
/// <param name="FreeShare">Share of the blocks that can leave at the start: the fewer, the harder.</param>
/// <param name="BigBlocks">Blocks of several cells to build in.</param>
public sealed record LevelRecipe(string Shape, float FreeShare, IReadOnlyList<BlockType> BigBlocks);
