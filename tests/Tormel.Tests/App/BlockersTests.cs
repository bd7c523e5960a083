using Tormel.Game.Base.Blockers;
using Tormel.Game.Blocks.Roles;
using Xunit;

namespace Tormel.Tests.App;

public class BlockersTests
{
    readonly GameContext game = new Contexts().game;

    [Fact]
    public void A_thaw_leaves_a_locked_block_locked()
    {
        var block = game.CreateEntity();
        block.moveBlockers.Add("ice");
        block.moveBlockers.Add("lock");

        block.moveBlockers.Remove("ice");
        Assert.True(block.isMovingBlocked);

        block.moveBlockers.Remove("lock");
        Assert.False(block.isMovingBlocked);

        block.moveBlockers.Add("ice");
        block.Destroy();
        Assert.False(game.CreateEntity().moveBlockers.IsBlocked);
    }

    [Fact]
    public void The_interface_shows_again_when_nobody_hides_it_any_more()
    {
        var changes = game.CreateCollector(GameMatcher.GameUiBlockers.Added());
        game.uiBlockers.Add(this);
        Assert.Equal(1, changes.Count);
        game.uiBlockers.Add("popup");
        game.uiBlockers.Remove(this);
        Assert.True(game.uiBlockers.IsBlocked);

        game.uiBlockers.Remove("popup");
        Assert.False(game.uiBlockers.IsBlocked);
        Assert.Empty(game.gameUiBlockers.Value);
    }
}
