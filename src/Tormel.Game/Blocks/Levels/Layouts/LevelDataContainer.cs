using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>The blocks of one level, or of one layer of the endless mode.</summary>
public record struct LevelDataContainer(BlockData[] Blocks);
