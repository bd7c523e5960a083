using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Modes.Endless;
using Tormel.Game.Modes.Endless.LayerClear;
using Tormel.Game.Ui.Dock;
using Tormel.Game.Ui.Modals;
using Xunit;

namespace Tormel.Tests.Modes.Endless;

public class EndlessModeTests
{
    static GameContext World => PlayedGame.World;

    static GameEntity[] Layer(int layer) =>
        [
            .. World
                .GetGroup(EndlessService.LayeredBlocksMatcher)
                .GetEntities()
                .Where(block => block.endlessLayer.Value == layer),
        ];

    /// <summary>Where every block is and where it goes.</summary>
    static HashSet<(int, Vector3Int, Vector3Int, BlockType)> Pile() =>
        [
            .. World
                .GetGroup(EndlessService.LayeredBlocksMatcher)
                .GetEntities()
                .Select(static block =>
                    (
                        block.endlessLayer.Value,
                        block.orientation.Position,
                        BlockService.GetWorldMoveDirection(block),
                        block.blockType.Value
                    )
                ),
        ];

    static PlayedGame Start()
    {
        var played = new PlayedGame(PlayedGame.At(30));
        Assert.True(played.Player.WaitForLevel());
        Enter(played);
        return played;
    }

    static void Enter(PlayedGame played)
    {
        DockButtons.Get(ButtonType.Endless).Open();
        played.Step(5);
        Assert.True(played.Player.WaitForLevel());
    }

    /// <summary>Takes out the top layer as fast as its blocks can leave.</summary>
    static void ClearTop(PlayedGame played, int leave = 0)
    {
        for (var i = 0; i < 2000 && Layer(0).Length > leave; i++)
        {
            Layer(0).FirstOrDefault(BlockService.IsWorthATap)?.isClickedBlock = true;
            played.Step(2);
            played.Player.GoOn();
        }
        Assert.Equal(leave, Layer(0).Length);
    }

    [Fact]
    public void AnEmptyLayerMakesWayForTheNext()
    {
        using var played = Start();
        Assert.Equal([98, 98, 98], new[] { 0, 1, 2 }.Select(static layer => Layer(layer).Length));
        Assert.Equal(0.6f, Layer(1)[0].view.Value.Node.LocalScale.X, 4);

        ClearTop(played, leave: 1);
        var last = Layer(0)[0];
        Assert.Equal(0, World.endlessClearedLayers.Value);
        last.isClickedBlock = true;
        played.Step(2);

        Assert.Equal(1, World.endlessClearedLayers.Value);
        Assert.Equal([98, 98, 98], new[] { 0, 1, 2 }.Select(static layer => Layer(layer).Length));
        played.Step(130);
        Assert.Equal(294, World.GetGroup(GameMatcher.BlockType).Count);
        Assert.Equal(1, Layer(0)[0].view.Value.Node.LocalScale.X, 4);

        var before = Pile();
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Enter(played);
        Assert.Equal(1, World.endlessClearedLayers.Value);
        Assert.Equal(before, Pile());
        Assert.Empty(played.Errors);
    }
}
