using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>
/// Checks for designers' tools. They let blocked blocks creep forward, which the game doesn't: whether a level can be
/// played is for <see cref="Solver"/> to say.
/// </summary>
public static partial class TormelLevelSolver
{
    /// <summary>Whether all blocks but one can leave if every block slides to its front, step by step if need be.</summary>
    public static bool IsSolvableFwdOnly(IEnumerable<BlockData> blockLevel) =>
        IsSolvableFwdOnly(Slider.From(blockLevel));

    internal static bool IsSolvableFwdOnly(List<Slider> left)
    {
        do
        {
            for (var i = 0; i < left.Count; )
            {
                var block = left[i];
                var blockers = left.FindAll(block.IsBlockedBy);
                if (blockers.Exists(block.Faces))
                    return false;
                if (blockers.Count > 0)
                    i++;
                else
                {
                    left.RemoveAt(i);
                    i = 0;
                }
            }
            if (left.Count < 2)
                return true;
        } while (MoveOne(left));
        return false;
    }

    /// <summary>
    /// Lets the first block creep that has room. Its own cells count as taken, so a block that is longer than one
    /// cell along its way never does.
    /// </summary>
    static bool MoveOne(List<Slider> left)
    {
        var taken = left.SelectMany(block => block.Cells).ToHashSet();
        var free = left.Find(block =>
            !block.Cells.Any(cell => taken.Contains(cell + block.Facing))
        );
        free?.Step();
        return free != null;
    }
}
