using System.Diagnostics;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Blocks.Levels.Flow;
using Xunit;
using Xunit.Abstractions;

namespace Tormel.Tests.SpecialBlocks;

/// <summary>
/// Whatever a rule does to a level, the level can still be won. Each run looks at the levels that have the rule;
/// `TORMEL_SEEDS=20` in the environment puts it so often on every level that is far enough for it.
/// </summary>
public sealed class PlacedRulesTests(ITestOutputHelper output)
{
    const int OnOtherLevels = 3;

    static readonly int seeds = int.TryParse(
        Environment.GetEnvironmentVariable("TORMEL_SEEDS"),
        out var number
    )
        ? number
        : 0;

    static GameContext World => PlayedGame.World;

    [Theory]
    [InlineData("ice", 31)]
    [InlineData("slime", 66)]
    [InlineData("turning blocks", 70)]
    [InlineData("cages", 108)]
    [InlineData("locks", 43)]
    [InlineData("sleeping blocks", 55)]
    public void Every_level_with_a_rule_can_be_won(string rule, int first)
    {
        using var game = new PlayedGame(
            PlayedGame.At(299),
            seeds > 0 && rule == "cages"
                ? """{"TrappedCharacters_InitialRepeatLevel":109,"TrappedCharacters_RepeatLevelInterval":1}"""
                : null
        );
        game.Player.WaitForLevel();
        var watch = Stopwatch.StartNew();
        var placed = 0;
        for (var level = first; level < LevelService.LevelCount; level++)
        {
            if (!PutOn(rule, level))
                continue;
            for (var seed = 0; seed < Math.Max(1, seeds); seed++)
            {
                Begin(game, level, seed);
                if (World.GetGroup(MarkOf(rule)).Count == 0)
                    continue;
                placed++;
                var stuck = PaperLevel.FindStuck();
                Assert.True(stuck == 0, $"{rule} on level {level + 1}, seed {seed}: {stuck} stay");
            }
        }
        output.WriteLine($"{rule}: {placed} times, {watch.Elapsed.TotalSeconds:F1} s");
        Assert.True(placed > 5);
        Assert.Empty(game.Errors);
    }

    static void Begin(PlayedGame game, int level, int seed)
    {
        RandomService.CreateRandomServices(seed);
        game.Game.Host.Store.SetInt("LastFreedCharacterLevel", 0);
        LevelService.EndAttempt(AttemptEnd.BegunAnew);
        LevelService.StartLevel(level);
        game.Step(3);
        // Some rules wait for the last block to be seen.
        World.isAllFadeInComplete = true;
        game.Step(2);
    }

    /// <summary>False for a level that doesn't have it.</summary>
    static bool PutOn(string rule, int level) =>
        rule switch
        {
            "ice" => Has(Configs.IceBlocks.IceBlocksCountInLevels, level),
            "slime" => Has(Configs.SlimeBlocks.SlimeBlocksCountInLevels, level),
            "turning blocks" => Has(Configs.RotateBlocks.LevelConfiguration[0], level),
            "locks" => Configs.TormelKeyLock.LevelData.Any(data => data.Level == level + 1),
            "sleeping blocks" => Configs.ColorReactionBlocks.ColorReactionLevelData.Any(data =>
                data.Level == level + 1
            ),
            _ => seeds > 0 || (level - 108) % 30 == 0,
        };

    static bool Has(Dictionary<int, int> counts, int level) =>
        counts.ContainsKey(level + 1) || seeds > 0 && counts.TryAdd(level + 1, OnOtherLevels);

    static Tormel.Entities.Matcher<GameEntity> MarkOf(string rule) =>
        rule switch
        {
            "ice" => GameMatcher.IceBlock,
            "slime" => GameMatcher.SlimeBlock,
            "turning blocks" => GameMatcher.RotateBlock,
            "locks" => GameMatcher.KeyBlock,
            "sleeping blocks" => GameMatcher.ColorReactionBlock,
            _ => GameMatcher.TrappedCharacter,
        };
}
