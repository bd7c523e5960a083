using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Blocks.Tinting;

public sealed class TintingTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tapped_block_shows_what_came_of_it_until_it_is_at_rest(bool isChallenge)
    {
        using var played = new PlayedGame(
            PlayedGame.At(10),
            """{"ColorizeBlockOnTap_BlockColoringEnabled":true,"ColorizeBlockOnTap_UseOnlyGreens":false}"""
        );
        Assert.True(played.Player.WaitForLevel());
        if (isChallenge)
            PlayedGame.World.ReplaceLevelType("Challenge");
        var free = Find(BlockService.CanLeave);
        var (freeColor, config) = (ColorOf(free), Configs.ColorizeBlockOnTap);
        var stuck = Find(block => FreeCells(block) == 0 && ColorOf(block) != config.red);
        var stuckColor = ColorOf(stuck);
        Assert.True(BlockService.TryGetFirstBlockingBlockEntity(stuck, out var pushed));
        var pushedColor = ColorOf(pushed);
        free.isClickedBlock = stuck.isClickedBlock = true;
        played.Step(2);
        Assert.Equal(isChallenge ? freeColor : config.green, ColorOf(free));
        Assert.Equal(isChallenge ? stuckColor : config.red, ColorOf(stuck));
        Assert.Equal(pushedColor, ColorOf(pushed));
        played.Player.Wait(0.5);
        Assert.Equal(stuckColor, ColorOf(stuck));
    }

    static GameEntity Find(Func<GameEntity, bool> isWanted) =>
        BlockService.BlockGroup.First(block =>
            block.blockType.Value == BlockType.Fwd1X1 && isWanted(block)
        );

    static int FreeCells(GameEntity block) =>
        BlockService.GetMaximumMoveDistance(block, BlockService.GetWorldMoveDirection(block));

    static Color ColorOf(GameEntity block)
    {
        var parts = new List<ColoredBlockMesh>();
        PlayedPile.View(block).Node.CollectInChildren(parts);
        return parts[0].Renderer.Color;
    }
}
