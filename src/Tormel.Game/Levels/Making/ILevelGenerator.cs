using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Layouts;

namespace Tormel.Game.Levels.Making;

/// <summary>Fills cells with blocks.</summary>
public interface ILevelGenerator
{
    LevelDataContainer Generate(Vector3Int[] positions);
    bool IsSolvable(IReadOnlyList<BlockData> blocks);
}
