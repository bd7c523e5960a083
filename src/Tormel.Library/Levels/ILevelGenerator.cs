/*
 * Separates choosing the cells from filling them, so that LevelDraft can refill existing positions
 * with the generator it is given.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Fills cells with blocks.</summary>
public interface ILevelGenerator
{
    LevelDataContainer Generate(Vector3Int[] positions);
    bool IsSolvable(IReadOnlyList<BlockData> blocks);
}
