using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Library.Levels;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>The levels of the game modes, and what each mode needs of its own.</summary>
public sealed class ModeLevelsTests : IDisposable
{
    readonly Host host = GameHost.Start();

    public void Dispose() => host.Dispose();

    static BlockData[][] Levels(string mode)
    {
        var module = Configs
            .GameModesGlobal.Get(mode)
            .Modules.Select(module => module.Config)
            .OfType<LevelModuleConfig>()
            .Single();
        return
        [
            .. Enumerable
                .Range(0, module.LevelSet!.LevelCount)
                .Select(level => Load(module.LevelSet.GetLevelName(level))),
        ];
    }

    static BlockData[] Load(string path) =>
        LevelLibrary.Load(new Content(GameHost.Content), path)!.Blocks;

    [Theory]
    [InlineData("Contagious", 32, 70)]
    [InlineData("LetterBlocks", 9, 44)]
    [InlineData("MatchBlocks", 18, 60)]
    [InlineData("PairMode", 14, 34)]
    [InlineData("PvpMode", 70, 100)]
    public void Each_mode_has_ten_levels_of_its_size(string mode, int least, int most)
    {
        var levels = Levels(mode);
        Assert.Equal(10, levels.Length);
        Assert.All(levels, level => Assert.InRange(level.Length, least, most));
    }

    [Fact]
    public void Explained_blocks_stand_where_the_explanation_points()
    {
        AssertStands(
            Levels("Contagious")[0],
            [new(0, 0, 7), new(-2, 0, 10), new(-1, 0, 10), new(-2, 0, 9), new(-2, 0, 11)]
        );
        AssertStands(Levels("Contagious")[0], [new(-3, 0, 10)]);
        AssertStands(Levels("PairMode")[0], [new(0, 0, 0), new(1, 2, 0)]);
        AssertStands(Levels("PairMode")[1], [new(0, 0, 0), new(0, 3, 0)]);

        static void AssertStands(BlockData[] level, Vector3Int[] cells) =>
            Assert.Subset(level.Select(block => block.Position).ToHashSet(), cells.ToHashSet());
    }

    /// <summary>There blocks don't leave by themselves, so what is hidden could stay hidden.</summary>
    [Fact]
    public void Every_letter_and_every_picture_can_be_seen()
    {
        foreach (var level in (BlockData[][])[.. Levels("LetterBlocks"), .. Levels("PairMode")])
        {
            var pile = new Pile(level);
            Assert.All(Enumerable.Range(0, level.Length), block =>
                Assert.Contains(PileView.AllAround, side => side.CanTap(pile, block))
            );
        }
    }

    [Fact]
    public void There_is_a_block_for_each_letter_and_three_to_spare()
    {
        var words = Configs.LetterBlocks.WordArrangementInLevels;
        foreach (var (i, level) in Levels("LetterBlocks").Index())
        {
            var letters = words[i].Words.Sum(word => word.NumberOfCharactersInTheWord * word.Count);
            Assert.True(level.Length >= letters + 3, $"level {i + 1}");
        }
    }

    [Fact]
    public void Pictures_come_in_pairs()
    {
        Assert.All(Levels("PairMode"), level => Assert.Equal(0, level.Length % 2));
        Assert.Equal(10, Configs.PairMode.PairModeLevelDataList.Count);
    }

    [Fact]
    public void Kinds_can_be_matched_with_seven_tiles()
    {
        var arrangements = Configs.TormelMatchBlock.BlockArrangementInLevels;
        foreach (var (i, level) in Levels("MatchBlocks").Index())
        {
            var kinds = arrangements[i]
                .Positions.ToDictionary(block => block.BlockPosition, block => block.TypeId);
            Assert.Equal(level.Length, kinds.Count);
            Assert.All(kinds.Values.CountBy(kind => kind), kind => Assert.Equal(0, kind.Value % 3));
            Assert.True(arrangements[i].MoveCount >= level.Length + 4);
            Assert.Contains(Enumerable.Range(0, 500), seed =>
                CanMatchAll(level, kinds, new RandomService(seed))
            );
        }
    }

    /// <summary>Prefers kinds that are in the row already, and takes its chances otherwise.</summary>
    static bool CanMatchAll(
        BlockData[] level,
        Dictionary<Vector3Int, int> kinds,
        RandomService random
    )
    {
        var pile = new Pile(level);
        var left = Enumerable.Range(0, level.Length).ToList();
        var row = new Dictionary<int, int>();
        while (left.Count > 0)
        {
            var next = left.Where(pile.CanLeave)
                .MaxBy(block => row.GetValueOrDefault(KindOf(block)) + random.Float());
            pile.Remove(next);
            left.Remove(next);
            row[KindOf(next)] = (row.GetValueOrDefault(KindOf(next)) + 1) % 3;
            if (row.Values.Sum() >= Configs.TormelMatchBlock.TileCount)
                return false;
        }
        return true;

        int KindOf(int block) => kinds[level[block].Position];
    }

    [Fact]
    public void Colours_can_be_cleared_within_the_moves()
    {
        var levels = Configs.ColorMode.ColorModeLevelDataList;
        Assert.Equal(10, levels.Count);
        foreach (var level in levels)
        {
            var blocks = level.TormelPrefabLevel.Blocks;
            Assert.Equal(blocks.Length, level.SavedLevelColorConfig.Count);
            var waiting = new WaitingBlocks(blocks);
            var gone = new HashSet<int>();
            foreach (var (color, count) in level.ObjectiveDatas)
            {
                // The nearest ones, one after the other, with all that is in their way.
                for (var cleared = CountGone(color); cleared < count; cleared = CountGone(color))
                    gone.UnionWith(
                        Enumerable
                            .Range(0, blocks.Length)
                            .Where(i =>
                                level.SavedLevelColorConfig[i] == color && !gone.Contains(i)
                            )
                            .Select(i => waiting.FindBefore(i).Append(i).Except(gone).ToArray())
                            .MinBy(way => way.Length)!
                    );
            }
            Assert.InRange(gone.Count, 1, level.MovementLimit);

            int CountGone(Tormel.Game.Features.Modes.ColoredBlocks.ObjectiveColor color) =>
                gone.Count(i => level.SavedLevelColorConfig[i] == color);
        }
    }
}
