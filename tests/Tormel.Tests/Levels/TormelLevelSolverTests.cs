/*
 * Checks the older style of solvers, which search through board states or look at free sides, on
 * tiny boards. Most boards are drawn as text, where each sign is a block and each further line
 * lies one cell higher; the rest are arrays built by hand. Several tests pin down where these
 * solvers differ from Solver, which follows the rules of play, so their answers can't be swapped
 * for one another.
 */
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;
using Xunit;

namespace Tormel.Tests.Levels;

public class TormelLevelSolverTests
{
    /// <summary>
    /// A block that doesn't move, at the origin. Tests that need it elsewhere copy it with another
    /// position.
    /// </summary>
    static readonly BlockData wall = new(default, BlockType.Static1X1);

    /// <summary>Blocks from a row of signs; a line each, one cell higher.</summary>
    static BlockData[] Row(string signs) => LevelText.Read("row", "row\n\n" + signs);

    /// <summary>
    /// The three solvers must agree on each board. A gap doesn't help two blocks that face each
    /// other, nor does a block between them that can leave. In the last case the opposing block
    /// lies a row higher, so it meets nobody.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("o", true)]
    [InlineData(">..<", false)]
    [InlineData(">..>", true)]
    [InlineData(">^<", false)]
    [InlineData(">>>>v\n....<", true)]
    public void Blocks_that_face_each_other_never_pass(string signs, bool solvable)
    {
        var blocks = Row(signs);
        Assert.Equal(solvable, TormelLevelSolver.IsSolvableFwdOnly(blocks));
        Assert.Equal(solvable, TormelLevelSolverUnitBlocks.IsSolvableFwdOnly(blocks));
        Assert.Equal(solvable, SurroundedSolver.IsSolvableFwdOnly(blocks));
    }

    [Fact]
    public void The_forward_check_lets_a_ring_creep_apart_and_the_game_does_not()
    {
        BlockData[] ring =
        [
            LevelText.SmallBlock(new(0, 0, 0), 0),
            LevelText.SmallBlock(new(3, 0, 0), 4),
            LevelText.SmallBlock(new(3, 0, 3), 1),
            LevelText.SmallBlock(new(0, 0, 3), 5),
        ];
        // Each of the four blocks waits for the next. The forward check still says yes, so its yes
        // is no proof that a level can be won in play.
        Assert.True(TormelLevelSolver.IsSolvableFwdOnly(ring));
        Assert.False(Solver.CanEmpty(ring));
    }

    [Fact]
    public void A_boxed_in_block_waits_for_its_neighbours()
    {
        List<Vector3Int> cross = [new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0)];
        // The four neighbours leave both ends of the z axis open. Facing along it the block counts
        // as surrounded, facing one of the neighbours it does not.
        Assert.True(SurroundedSolver.CheckIfSurrounded(default, Vector3Int.Back, cross));
        Assert.False(SurroundedSolver.CheckIfSurrounded(default, Vector3Int.Right, cross));
        // The block in the middle can only leave towards the player after one around it has gone.
        Assert.True(SurroundedSolver.IsSolvableFwdOnly(Row(".^.\n<o>\n.v.")));
    }

    [Fact]
    public void Sliding_up_to_a_wall_is_a_state_of_its_own()
    {
        BlockData[] blocked = [wall, LevelText.SmallBlock(new(0, 0, -2), 4)];
        var states = TormelLevelSolver.GetPossibleStates(blocked, true);
        // The block starts two cells before the wall and can stop right in front of it, so there
        // are two states: z = -2 and z = -1. Index 1 is the block, index 0 the wall.
        Assert.Equal([new(0, 0, -2), new(0, 0, -1)], states.Select(state => state[1].Position));
        Assert.False(TormelLevelSolver.IsSolvable(blocked, true));

        BlockData[] free = [wall, LevelText.SmallBlock(new(1, 0, 0), 4)];
        // One cell to the side the wall is out of the way. The block leaves altogether, so no
        // state with a stop in between is added.
        Assert.Single(TormelLevelSolver.GetPossibleStates(free, true));
        Assert.True(TormelLevelSolver.IsSolvable(free, true));

        // A block that comes back never stops on the way.
        BlockData[] returning = [wall, new(new(0, 0, -2), BlockType.FwdBck1X1_R)];
        Assert.Single(TormelLevelSolver.GetPossibleStates(returning, true));
    }

    [Fact]
    public void Ratings_count_solved_states_and_blocks_with_room()
    {
        var pair = Row("><");
        Assert.Empty(TormelLevelSolver.GetMovable(pair));
        // Neither block of the pair can move, and a board without moves still rates 1.
        Assert.Equal(1, TormelLevelSolver.GetAvailableMovesDifficulty(pair, out _));
        BlockData[] withWall = [.. pair, wall with { Position = new(0, 5, 0) }];
        // The wall stands alone with room around it and is listed, although its type is static.
        Assert.Equal([withWall[2]], TormelLevelSolver.GetMovable(withWall));

        // An empty board is solved from the start: it is its own single state and rates 0, while
        // the stuck pair rates 1.
        Assert.Equal(0, TormelLevelSolver.GetSolvedStatesDifficulty([], out var states));
        Assert.Single(states);
        Assert.Equal(1, TormelLevelSolver.GetSolvedStatesDifficulty(pair, out _));
    }
}
