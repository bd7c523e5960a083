/*
 * Adapts the static TormelLevelGenerator and TormelLevelSolver to ILevelGenerator, passing on the
 * constructor's arguments and dropping the last out value.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Fills cells with <see cref="TormelLevelGenerator"/>; some can stay empty.</summary>
public sealed class LegacyLevelGenerator(
    IReadOnlyList<BlockType> blockTypes,
    IRandomService random,
    bool ensureSolvable
) : ILevelGenerator
{
    const int MostBlocks = 5000;

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) =>
        TormelLevelSolver.IsSolvable([.. blocks], true);

    /// <summary>
    /// IsSolvable isn't called on this way; ensureSolvable is only handed on to the static
    /// generator.
    /// </summary>
    public LevelDataContainer Generate(Vector3Int[] positions) =>
        TormelLevelGenerator.GetRandomLevel(
            positions,
            blockTypes,
            MostBlocks,
            random,
            ensureSolvable,
            out _
        );
}
