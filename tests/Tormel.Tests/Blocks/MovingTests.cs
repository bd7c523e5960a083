/*
 * Checks how a clicked block moves: it slides and comes back, bumps its neighbours, flies off, or
 * only shakes. The tests build a PlayedPile, click through the real pointer, and then follow both
 * the entity's state (hasMove, hasBump, isMovedOut) and the place of its view. The two are apart
 * on purpose: a stopped block's view travels while its cell in the level stays the same. Times are
 * game time in whole steps, so they are compared within a few steps.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Xunit;

namespace Tormel.Tests.Blocks;

public sealed class MovingTests
{
    /// <summary>
    /// A hair more than one step, so that a difference of exactly one step isn't lost to rounding.
    /// </summary>
    const double Step = Host.StepSeconds + 1e-6;

    /// <summary>
    /// Unturned, so it wants to go along positive z.
    /// </summary>
    static BlockData Block(int x, int y, int z, BlockType type = BlockType.Fwd1X1) =>
        new(new(x, y, z), type);

    /// <summary>Away from the player, so that its near side can be tapped.</summary>
    static BlockData TurnedAside(int x, int y, int z) =>
        new(new(x, y, z), BlockType.Fwd1X1, new(0, 1, 0));

    [Fact]
    public void A_stopped_block_slides_to_the_one_in_its_way_pushes_it_and_comes_back()
    {
        using var pile = new PlayedPile(Block(0, 0, 0), TurnedAside(0, 0, 5));
        var (first, second) = (pile.Blocks[0], pile.Blocks[1]);
        pile.Click(first);
        pile.Step();

        // The other block stands at z = 5, so 4 is the last free cell. The bump must wait until
        // the block gets there.
        Assert.Equal(new(0, 0, 4), first.move.ThroughPoint);
        Assert.False(first.hasBump);
        // The push comes on arrival, after about 0.68 seconds, and the way back is timed from that
        // moment, not from the click.
        Assert.Equal(0.68, pile.TimeUntil(() => !first.hasMove), 2 * Step);
        Assert.True(second.hasBump);
        var back = pile.TimeUntil(() => PlayedPile.View(first).Node.LocalPosition == Vector3.Zero);
        Assert.Equal(0.78, back, 3 * Step);
        // The cell never changed; only the view was on its way.
        Assert.Equal(Vector3Int.Zero, first.orientation.Position);
        pile.Player.Wait(0.3);
        Assert.False(second.hasBump);
    }

    [Fact]
    public void A_block_without_room_bumps_the_whole_line_one_after_another()
    {
        using var pile = new PlayedPile(Block(0, 0, 0), Block(0, 0, 1), Block(0, 0, 2));
        pile.Sound.Played.Clear();
        pile.Click(pile.Blocks[0]);
        // The push passes on by one block per step. Right after the click the first has it and the
        // third must not have it yet; the second and third follow in the next two steps.
        for (var i = 0; i < 3; i++)
        {
            Assert.True(pile.Blocks[i].hasBump, $"block {i + 1} is not pushed in its frame");
            Assert.True(i > 0 || !pile.Blocks[2].hasBump);
            pile.Step();
        }
        // Three blocks are pushed, but the sound plays once for the line.
        Assert.Equal(1, pile.Sound.Played.Count(name => name.Contains("Bump")));
        pile.Player.Wait(0.3);
        Assert.All(pile.Blocks, block => Assert.False(block.hasBump));
        Assert.All(pile.Blocks, block =>
            Assert.Equal(
                (Vector3)block.orientation.Position,
                PlayedPile.View(block).Node.LocalPosition
            )
        );
    }

    /// <summary>
    /// The pauses range from just after the click to late in the movement, so the second click
    /// meets the block in different states.
    /// </summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(0.3)]
    [InlineData(0.55)]
    [InlineData(0.9)]
    public void A_second_click_while_the_block_is_on_its_way_leaves_nothing_behind(double between)
    {
        using var pile = new PlayedPile(Block(0, 0, 0), TurnedAside(0, 0, 4));
        var block = pile.Blocks[0];
        pile.Click(block);
        pile.Player.Wait(between);
        // On its way the block may be out of sight, and then Click would fail the test. In that
        // case the one click has to do.
        if (BlockSight.PointOn(block) != null)
            pile.Click(block);
        pile.Player.Wait(2);
        Assert.False(block.hasMove || block.hasBump);
        Assert.Equal(Vector3.Zero, PlayedPile.View(block).Node.LocalPosition);
    }

    [Fact]
    public void A_free_block_flies_off_and_is_out_of_play_at_once()
    {
        using var pile = new PlayedPile(Block(0, 0, 0), TurnedAside(0, 2, 0));
        var block = pile.Blocks[0];
        pile.Click(block);
        // The block counts as gone at once, while its flight goes on for about 2 seconds. Rules
        // that ask for isMovedOut needn't wait for the flight.
        Assert.True(block.isMovedOut);
        Assert.Equal(2, pile.TimeUntil(() => !block.hasMove), 2 * Step);
    }

    [Fact]
    public void A_leaving_block_is_never_close_to_the_players_eye_while_it_is_seen()
    {
        // One turn for each of the six directions, since the path depends on where the block
        // points relative to the eye.
        foreach (
            var turns in new Vector3Int[]
            {
                new(0, 0, 0),
                new(0, 1, 0),
                new(0, 2, 0),
                new(0, 3, 0),
                new(1, 0, 0),
                new(3, 0, 0),
            }
        )
        {
            using var pile = new PlayedPile(
                new BlockData(new(0, 0, 0), BlockType.Fwd1X1, turns),
                TurnedAside(0, 0, 2)
            );
            var eye = pile.Host.Scene.MainCamera!.Node;
            pile.Click(pile.Blocks[0]);
            pile.Step();
            var body = PlayedPile.View(pile.Blocks[0]);
            // The limit is relative to the distance one step after the click: from 10 away, the
            // block may not come to 4 or nearer within the next 30 steps.
            var start = Vector3.Distance(body.Node.Position, eye.Position);
            for (var i = 0; i < 30; i++, pile.Step())
                Assert.True(Vector3.Distance(body.Node.Position, eye.Position) > start * 0.4f);
        }
    }

    [Fact]
    public void A_held_block_only_shakes()
    {
        using var pile = new PlayedPile(Block(0, 0, 0), TurnedAside(0, 2, 0));
        var block = pile.Blocks[0];
        block.isMovingBlocked = true;
        pile.Click(block);
        pile.Step(4);
        Assert.False(block.hasMove || block.hasBump);
        // The shake moves only the view, and neither a move nor a bump is started. The view must
        // end exactly where it began.
        Assert.NotEqual(Vector3.Zero, PlayedPile.View(block).Node.LocalPosition);
        pile.Player.Wait(0.3);
        Assert.Equal(Vector3.Zero, PlayedPile.View(block).Node.LocalPosition);
    }
}
