using Tormel.Engine.Assets;
using Tormel.Game;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Levels;

public sealed class ChallengeLevelsTests
{
    static readonly Content content = new(GameHost.Content);

    [Fact]
    public void Every_shipped_level_can_be_played()
    {
        var files = content
            .List("levels", "*.txt")
            .Where(file => !file.Contains("/shapes/") && !file.Contains("/recipes/"))
            .Select(file => file["levels/".Length..^".txt".Length])
            .ToList();
        using var host = GameHost.Start();
        var main = Configs.Tormel.LevelSets[0].LevelCount;
        Assert.Equal(main + 30 + 30 + 20 + 93 + 60, files.Count);
        Assert.All(files, path => Assert.NotNull(LevelLibrary.Load(content, path)));
    }

    [Fact]
    public void Challenges_allow_a_few_mistakes()
    {
        using var host = GameHost.Start();
        var moves = Configs.Tormel.ChallengeLevelMoves;
        for (var i = 0; i < moves.Length; i++)
            Assert.InRange(moves[i] - Load($"Challenges/TormelChallenge_{i + 1}").Length, 4, 12);

        var times = Configs.Tormel.ChallengeLevelTimes;
        for (var i = 0; i < times.Length; i++)
            Assert.InRange(
                times[i] / (float)Load($"TimedChallenges/TimedTormelChallenge_{i + 1}").Length,
                1.2f,
                2.6f
            );
    }

    /// <summary>A block walled in on four sides can't be numbered, or the player would not see its number.</summary>
    [Fact]
    public void Memory_challenges_always_have_a_next_block_in_sight()
    {
        using var host = GameHost.Start();
        for (var i = 0; i < Configs.Tormel.MemoryLevelBlockCounts.Length; i++)
        {
            var blocks = Load($"MemoryChallenges/MemoryTormelChallenge_{i + 1}");
            var pile = new Pile(blocks);
            var left = Enumerable.Range(0, blocks.Length).ToList();
            while (left.Count > 0)
            {
                var next = left.FindIndex(block =>
                    pile.CanLeave(block) && !IsWalledIn(pile, block)
                );
                Assert.True(next >= 0, $"memory challenge {i + 1} stops at {left.Count} blocks");
                pile.Remove(left[next]);
                left.RemoveAt(next);
            }
        }
    }

    static bool IsWalledIn(Pile pile, int block) =>
        BlockService
            .GetPerpendicularAxes(BlockService.Directions[pile.WayOf(block)])
            .All(side => pile.Cells.Contains(pile.CellsOf(block)[0] + side));

    static BlockData[] Load(string path) => LevelLibrary.Load(content, path)!.Blocks;
}
