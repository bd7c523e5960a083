using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Blocks.Rules;

public class BlockSelectionTests
{
    [Fact]
    public void Special_roles_go_to_ordinary_blocks_that_the_player_sees()
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = GameHost.Content }
        );
        var player = new Player(game);
        Assert.True(player.WaitForLevel());

        var found = BlockService.FindBlockToReplace(4, 3);
        Assert.NotNull(found);
        Assert.NotNull(BlockSight.PointOn(found));
        Assert.True(BlockService.TryGetMostVisibleBlock(out var seen));
        Assert.True(BlockService.IsVisible(seen));
        Assert.True(BlockService.IsVisible(BlockService.GetFirstVisibleBlock([seen])!));

        var all = BlockService.BlockGroup.ToArray();
        Assert.Contains(BlockService.FindBlockToReplace(4, 2, all), all);

        // Nothing fits: no block gets a second role, and the log tells that it was looked for.
        var warnings = new List<string>();
        void Hear(LogLevel level, string line) => warnings.Add(line);
        Log.Written += Hear;
        foreach (var block in all)
            block.isGameModeBlock = true;
        Assert.Null(BlockService.FindBlockToReplace(4, 1));
        Log.Written -= Hear;
        Assert.Contains("special block spawned may not be visible to the user", warnings);
    }
}
