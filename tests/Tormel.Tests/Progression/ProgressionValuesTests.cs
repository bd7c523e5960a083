using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Tests.Challenges;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>
/// What has to hold between the values of different files. The numbers themselves stand in content/tuning alone; how they play
/// is measured by tools/Tormel.Balance.
/// </summary>
public sealed class ProgressionValuesTests
{
    /// <summary>The level, counted from 1, on which a player meets a thing for the first time.</summary>
    static (string What, int Level)[] Openings =>
        [
            ("hint and skip", Configs.Level.MinLevelForBottomUi + 1),
            ("rank bar", Configs.TormelLevelUp.LevelToUnlockLevelUp),
            ("turning the pile", Configs.Tormel.CameraTutorialLevel + 1),
            ("zoom", Configs.Tormel.CameraZoomTutorialLevel),
            ("skins", Configs.Skin.SkinUnlockLevel),
            ("highlight", Configs.TormelPowerUpHighlight.MinLevel),
            ("goals", (int)Configs.TormelGoals.MinLevelForGoals + 1),
            ("challenges", First(Configs.Challenge.RemoteUnlockLevels)),
            ("golden blocks", Configs.GoldenBlock.LevelToUnlockGoldenBlock),
            ("placed bomb", Configs.TormelPowerUpBomb.MinLevel),
            ("gift boxes", Configs.TormelGiftBox.LevelStart),
            ("endless mode", Configs.TormelEndless.UnlockLevel),
            ("drill", Configs.TormelPowerUpDrill.MinLevel),
            ("move limit", Configs.Tormel.MainMovesStartLevel + 1),
            ("missiles", Configs.TormelPowerUpMissile.MinLevel),
            ("builder", Configs.TormelBrisquell.UnlockLevel),
            ("puzzle pieces", Configs.TormelPuzzle.PieceCollectStart),
            ("ice", Configs.IceBlocks.IceBlocksCountInLevels.Keys.Min()),
            ("season", Configs.BattlePass.BattlePassStartLevel),
            ("calendar", Configs.TormelDailyChallenges.UnlockLevel),
            ("key and lock", Configs.TormelKeyLock.LevelData.Min(static data => data.Level)),
            ("paint", Configs.Paintballs.UnlockLevel),
            (
                "colour reaction",
                Configs.ColorReactionBlocks.ColorReactionLevelData.Min(static data => data.Level)
            ),
            ("league", Configs.Leaderboard.UnlockLevel),
            ("slime", Configs.SlimeBlocks.SlimeBlocksCountInLevels.Keys.Min()),
            ("turning blocks", Configs.RotateBlocks.LevelConfiguration[0].Keys.Min()),
            ("fire mode", Configs.ContagiousMode.ContagiousModeStartLevel + 1),
            ("letter mode", Configs.LetterBlocks.UnlockLevel + 1),
            ("daily race", Configs.DailyRace.DailyRaceUnlockLevel),
            ("caged characters", Configs.TrappedCharacters.InitialLevel),
            ("race", Configs.PvpMode.PvpModeUnlockLevel),
            ("thrown bomb", Configs.TormelBomb.MinLevel),
            ("hunt", Configs.ScavengerHunt.ScavengerHuntConfigurationSet[0].Keys.Min()),
            ("pair mode", Configs.PairMode.PairModeStartLevel + 1),
            ("coloured mode", Configs.ColorMode.ColoredBlocksModeStartLevel),
            ("offer blocks", Configs.GameModeBlocks.ActivationLevel),
        ];

    [Fact]
    public void Nothing_new_opens_on_the_same_level_as_another()
    {
        using var host = Start();
        Assert.Empty(
            Openings
                .GroupBy(static one => one.Level)
                .Where(static level => level.Count() > 1)
                .Select(static level =>
                    $"{level.Key}: {string.Join(", ", level.Select(static one => one.What))}"
                )
        );
    }

    /// <summary>On a level before that the rule's blocks would be missing, and with them what makes the level hard.</summary>
    [Fact]
    public void No_level_has_a_rule_that_is_still_closed()
    {
        using var host = Start();
        var rules = new (string Rule, int First, int OpensOn)[]
        {
            (
                "ice",
                Configs.IceBlocks.IceBlocksCountInLevels.Keys.Min(),
                Configs.IceBlocks.UnlockLevel + 1
            ),
            (
                "slime",
                Configs.SlimeBlocks.SlimeBlocksCountInLevels.Keys.Min(),
                Configs.SlimeBlocks.UnlockLevel + 1
            ),
            (
                "turning blocks",
                Configs.RotateBlocks.LevelConfiguration[0].Keys.Min(),
                Configs.RotateBlocks.UnlockLevel + 1
            ),
            (
                "colour reaction",
                Configs.ColorReactionBlocks.ColorReactionLevelData.Min(static data => data.Level),
                Configs.ColorReactionBlocks.UnlockLevel
            ),
            (
                "hunt",
                Configs.ScavengerHunt.ScavengerHuntConfigurationSet[0].Keys.Min(),
                Configs.ScavengerHunt.UnlockLevel + 1
            ),
        };
        Assert.All(rules, static rule => Assert.True(rule.First >= rule.OpensOn, rule.Rule));
    }

    /// <summary>Its lesson points at one block.</summary>
    [Fact]
    public void The_level_that_brings_the_drill_has_the_block_for_it()
    {
        using var host = Start();
        var level = LevelLibrary.Load(
            host.Content,
            $"Levels/TormelLevel_{Configs.TormelPowerUpDrill.MinLevel}"
        );
        Assert.Contains(level!.Blocks, static block =>
            block.BlockType == BlockType.Fwd1X1 && block.Position == new Vector3Int(-5, -8, 1)
        );
    }

    [Fact]
    public void Levels_are_sorted_into_one_row_of_categories()
    {
        using var host = Start();
        var categories = Configs.Tormel.LevelCategories;
        Assert.Equal(categories.Order().Distinct(), categories);
        Assert.True(categories[^1] < Configs.Tormel.LevelSets[0].LevelCount);
    }

    /// <summary>Whoever saves for skins would do better not to play them.</summary>
    [Fact]
    public void No_challenge_costs_more_than_it_pays()
    {
        using var played = ChallengePlay.Start(levels: 1);
        Assert.All(
            ChallengesService.GetChallenges().Where(static one => one.hasChallengeCosts),
            static one => Assert.InRange(one.challengeCosts.Value, 0, one.challengeReward.Value)
        );
    }

    [Fact]
    public void A_better_place_in_the_daily_race_pays_more()
    {
        using var host = Start();
        var race = Configs.DailyRace;
        foreach (
            var prizes in new[]
            {
                race.DailyRaceDifficultyRewardsEasy,
                race.DailyRaceDifficultyRewardsMedium,
                race.DailyRaceDifficultyRewardsHard,
            }
        )
        {
            var coins = Array.ConvertAll(prizes.Split(','), Number);
            Assert.Equal(coins.OrderDescending(), coins);
        }
    }

    static Host Start()
    {
        var host = GameHost.Start();
        ConfigCatalog.Instance.UpdateRemoteConfigs();
        return host;
    }

    static int First(string list) => Number(list.Split(',')[0]);

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
