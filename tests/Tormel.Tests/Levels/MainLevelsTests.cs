using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Library.Levels;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>The levels that ship, as a player meets them one after the other.</summary>
public sealed class MainLevelsTests
{
    // From here on moves count, and the next free block has to be searched for.
    const int FirstPuzzle = 20;

    static readonly BlockData[][] levels = Load();

    static readonly SearchPlay[] careful = Play(SearchPlay.Careful);

    // With this, both are there before a test begins a game of its own, which their games would end.
    static MainLevelsTests() { }

    static BlockData[][] Load()
    {
        using var host = GameHost.Start();
        var set = LevelService.GetLevelSet(0);
        return
        [
            .. Enumerable
                .Range(0, set.LevelCount)
                .Select(level => LevelLibrary.Load(set.GetLevelName(level))!.Blocks),
        ];
    }

    static SearchPlay[] Play(float overlooks) =>
        [.. levels.AsParallel().AsOrdered().Select(level => SearchPlay.Of(level, overlooks))];

    [Fact]
    public void Every_level_can_be_won_by_moving_out_block_after_block()
    {
        using var host = GameHost.Start();
        foreach (var level in levels)
        {
            var blocks = Array.ConvertAll(level, block =>
                BlockFactory.CreateBlock(Contexts.sharedInstance, block, "")
            );
            foreach (var next in Solver.FindOrder(level))
                Assert.True(
                    BlockService.TryMove(
                        blocks[next],
                        BlockService.GetWorldMoveDirection(blocks[next]),
                        bumpOnFail: false
                    )
                );
            Assert.All(blocks, block => Assert.True(block.isMovedOut));
            foreach (var block in blocks)
                block.Destroy();
        }
    }

    [Fact]
    public void Only_the_first_levels_are_won_without_turning_the_pile()
    {
        Assert.All(careful[..3], play => Assert.Equal(0, play.Turns));
        Assert.All(careful[3..9], play => Assert.True(play.Turns > 0));
        Assert.True(careful[9..].Count(play => play.Turns > 0) > 260);
    }

    [Fact]
    public void Levels_bring_what_the_game_explains_on_them()
    {
        Assert.Equal(13, Array.FindIndex(levels, HasLinkedBlocks));
        Assert.Contains(levels[18], block =>
            block.BlockType == BlockType.Fwd1X1 && block.Position == new Vector3Int(-5, -8, 1)
        );
        static bool HasLinkedBlocks(BlockData[] level) =>
            level.Any(block => block.BlockType.IsLinkedBlock());
    }

    [Fact]
    public void The_next_free_block_has_to_be_searched_for()
    {
        var puzzles = careful[FirstPuzzle..];
        Assert.All(puzzles, play => Assert.InRange(play.InSight, 2.5f, 6.5f));
        Assert.InRange(puzzles.Average(play => play.InSight), 3, 5);
        Assert.True(puzzles.Count(play => play.RowShare > 0.35f) <= 20);
    }

    [Fact]
    public void Care_wins_and_haste_loses()
    {
        using var host = GameHost.Start();
        var hasty = Play(SearchPlay.Hasty);
        for (var level = FirstPuzzle; level < levels.Length; level++)
            Assert.True(careful[level].WrongTaps.Max() <= Spare(level), $"level {level + 1}");
        Assert.True(CountLost(20, 60) < 10);
        Assert.True(CountLost(60, 120) > 20);
        Assert.True(CountLost(120, 300) > 150);

        // Each wrong tap costs two moves.
        int Spare(int level) =>
            (
                MovesOnTheMainTrackService.CalculateMoves(level, levels[level].Length)
                - levels[level].Length
            ) / 2;

        int CountLost(int from, int to) =>
            Enumerable
                .Range(from, to - from)
                .Count(level => hasty[level].WrongTaps.Average() > Spare(level));
    }

    [Fact]
    public void Levels_grow_harder_in_waves()
    {
        var looks = Array.ConvertAll(careful, play => play.Looks);
        var parts = looks[FirstPuzzle..].Chunk(40).Select(part => part.Average()).ToArray();
        Assert.Equal(parts.Order(), parts);

        // After each peak comes one to breathe.
        for (var peak = 29; peak < levels.Length - 1; peak += 10)
            Assert.True(looks[peak + 1] - 1 < 0.85f * (looks[peak] - 1), $"after {peak + 1}");
    }

    [Fact]
    public void No_shape_comes_twice()
    {
        Assert.Equal(levels.Length, levels.Select(Outline).Distinct().Count());

        static string Outline(BlockData[] level)
        {
            var cells = level.SelectMany(block => BlockService.GetWorldVolume(block)).ToArray();
            var corner = cells.GetBounds().Min;
            return string.Join(' ', cells.Select(cell => $"{cell - corner}").Order());
        }
    }

    [Fact]
    public void At_most_one_block_rule_comes_on_a_level()
    {
        using var host = GameHost.Start();
        var rules = Configs
            .IceBlocks.IceBlocksCountInLevels.Keys.Concat(
                Configs.SlimeBlocks.SlimeBlocksCountInLevels.Keys
            )
            .Concat(Configs.RotateBlocks.LevelConfiguration[0].Keys)
            .Concat(Configs.TormelKeyLock.LevelData.Select(data => data.Level))
            .Concat(Configs.ColorReactionBlocks.ColorReactionLevelData.Select(data => data.Level))
            .Concat(Configs.ScavengerHunt.ScavengerHuntConfigurationSet[0].Keys)
            .ToArray();
        Assert.Equal(rules.Distinct(), rules);
    }

    [Fact]
    public void Most_of_a_level_waits_for_its_lock_or_its_frozen_blocks()
    {
        using var host = GameHost.Start();
        foreach (var (level, (key, middle, others)) in Configs.TormelKeyLock.LevelData)
        {
            var blocks = levels[level - 1];
            var waiting = new WaitingBlocks(blocks);
            var locked = Find(blocks, [middle, .. others]);
            Assert.Equal(4, locked.Length);
            var keyBlock = Assert.Single(Find(blocks, [key]));
            Assert.All(locked, block => Assert.False(waiting.WaitsFor(keyBlock, block)));
            Assert.InRange(waiting.CountBefore(keyBlock), 4, 15);
            Assert.True(waiting.CountWaitingFor(locked) > 0.2f * blocks.Length, $"level {level}");
        }
        foreach (var (level, positions) in Configs.ColorReactionBlocks.ColorReactionLevelData)
        {
            var blocks = levels[level - 1];
            var pile = new Pile(blocks);
            var chain = Find(blocks, positions);
            Assert.Equal(positions.Length, chain.Length);

            // A block outside bumps into the first, and each one into the next.
            Assert.Contains(Enumerable.Range(0, blocks.Length).Except(chain), block =>
                pile.FindAhead(block) is [var next, ..] && next == chain[0]
            );
            for (var i = 1; i < chain.Length; i++)
                Assert.Equal(chain[i], pile.FindAhead(chain[i - 1])[0]);
            Assert.True(
                new WaitingBlocks(blocks).CountWaitingFor(chain) > 0.2f * blocks.Length,
                $"level {level}"
            );
        }

        static int[] Find(BlockData[] blocks, Vector3Int[] cells) =>
            [
                .. cells
                    .Select(cell => Array.FindIndex(blocks, block => block.Position == cell))
                    .Where(block => block >= 0),
            ];
    }

    /// <summary>Slime, rotating blocks and ice choose among small blocks that can leave.</summary>
    [Fact]
    public void Levels_with_a_block_rule_have_the_free_blocks_that_it_needs()
    {
        for (var level = 32; level <= levels.Length; level++)
        {
            var needed = (level % 10) switch
            {
                7 when level >= 67 => 14,
                1 when level >= 71 => 8,
                2 => 10,
                _ => 0,
            };
            Assert.True(CountFree(levels[level - 1]) >= needed, $"level {level}");
        }

        static int CountFree(BlockData[] level)
        {
            var pile = new Pile(level);
            return Enumerable
                .Range(0, level.Length)
                .Count(block => level[block].BlockType == BlockType.Fwd1X1 && pile.CanLeave(block));
        }
    }
}
