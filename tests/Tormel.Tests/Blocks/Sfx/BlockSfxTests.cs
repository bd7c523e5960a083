using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Blocks.Sfx;

public sealed class BlockSfxTests
{
    static readonly Vector3Int away = new(0, 0, 0);
    static readonly Vector3Int near = new(0, 2, 0);

    [Fact]
    public void Notes_climb_with_each_good_tap_and_begin_anew_after_a_miss_a_pause_or_a_level()
    {
        using var pile = new PlayedPile([
            .. Enumerable.Range(0, 9).Select(i => Block(i, away)),
            // Each looks at the other, with and without room between them.
            Block(20, away),
            Block(20, near, 1),
            Block(22, away),
            Block(22, near, 3),
        ]);

        Assert.Equal("C5", Tap(0));
        Assert.Equal("D5", Tap(1));
        Assert.Equal("E5", Tap(2));
        Assert.Equal("BlockBump", Tap(9));
        Assert.Equal("C5", Tap(3));
        Assert.Equal("BlockSlides BlockBump", Tap(11, pause: 0.5));
        Assert.Equal("C5", Tap(4));
        Assert.Equal("D5", Tap(5, pause: 2.1));
        Assert.Equal("C5", Tap(6));
        pile.Blocks[9].isMovingBlocked = true;
        Assert.Equal("BlockBump", Tap(9));
        Assert.Equal("C5", Tap(7));
        PlayedPile.World.ReplaceCurrentLevel(3);
        pile.Step();
        Assert.Equal("C5", Tap(8));

        string Tap(int block, double pause = 0.3)
        {
            pile.Sound.Played.Clear();
            pile.Blocks[block].isClickedBlock = true;
            pile.Player.Wait(pause);
            return string.Join(' ', pile.Sound.Played).Replace("BlockLeaves ", "");
        }
    }

    static BlockData Block(int x, Vector3Int turns, int z = 0) =>
        new(new(x, 0, z), BlockType.Fwd1X1, turns);
}
