using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>The forward check for blocks of one cell: of bigger ones only the origin counts.</summary>
public static class TormelLevelSolverUnitBlocks
{
    public static bool IsSolvableFwdOnly(IEnumerable<BlockData> blockLevel) =>
        TormelLevelSolver.IsSolvableFwdOnly(Slider.From(blockLevel.Select(AsUnit)));

    static BlockData AsUnit(BlockData block) => block with { BlockType = BlockType.Fwd1X1 };
}
