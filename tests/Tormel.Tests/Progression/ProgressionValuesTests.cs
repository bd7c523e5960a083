using System.Text.Json;
using System.Text.Json.Nodes;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>
/// What opens when and what it pays was balanced together, over two months of play: whoever changes one of these values has to
/// look at the others too.
/// </summary>
public sealed class ProgressionValuesTests
{
    const string Opening = """
        tormel/TutorialLevels [0,1]
        tormel/CameraTutorialLevel 3
        tormel/CameraZoomTutorialLevel 5
        tormel/MainMovesStartLevel 20
        tormel/LevelCategories [20,120,300]
        tormel/RemoteLevelCategories "20;120;300"
        tormel/TimedChallengeUnlockLevel 5
        tormel/MemoryChallengesUnlockLevel 12
        level/MinLevelForBottomUi 1
        tormel-level-up/LevelToUnlockLevelUp 3
        skin/SkinUnlockLevel 6
        tormel-power-up-highlight/MinLevel 7
        tormel-goals/MinLevelForGoals 8
        challenge/RemoteUnlockLevels "10,13"
        challenge/LevelIncrement 3
        challenge/EndLevelIncrement 9
        golden-block/LevelToUnlockGoldenBlock 11
        tormel-power-up-bomb/MinLevel 12
        tormel-gift-box/LevelStart 15
        tormel-gift-box/LevelInterval 10
        tormel-endless/UnlockLevel 17
        tormel-power-up-drill/MinLevel 19
        tormel-power-up-missile/MinLevel 23
        tormel-brisquell/UnlockLevel 26
        tormel-brisquell/WorldUnlockLevels "0,80"
        tormel-puzzle/PieceCollectStart 28
        tormel-puzzle/PieceCollectStartInterval 5
        ice-blocks/UnlockLevel 31
        battle-pass/BattlePassStartLevel 38
        tormel-daily-challenges/UnlockLevel 41
        tormel-key-lock/LevelData/0/Level 44
        paintballs/UnlockLevel 50
        color-reaction-blocks/UnlockLevel 56
        color-reaction-blocks/ColorReactionLevelData/0/Level 56
        leaderboard/UnlockLevel 62
        leaderboard/UnlockSession 2147483647
        slime-blocks/UnlockLevel 66
        rotate-blocks/UnlockLevel 70
        contagious-mode/ContagiousModeStartLevel 77
        contagious-mode/ContagiousModeLevelFrequency 30
        letter-blocks/UnlockLevel 87
        daily-race/DailyRaceUnlockLevel 100
        trapped-characters/InitialLevel 109
        trapped-characters/InitialRepeatLevel 139
        trapped-characters/RepeatLevelInterval 30
        pvp-mode/PvpModeUnlockLevel 118
        pvp-mode/PvpModeOfferFrequency 0
        tormel-bomb/MinLevel 127
        scavenger-hunt/UnlockLevel 139
        pair-mode/PairModeStartLevel 152
        pair-mode/PairModeLevelFrequency 30
        color-mode/ColoredBlocksModeStartLevel 165
        game-mode-blocks/ActivationLevel 180
        game-mode-blocks/GameModeDataVariant 1
        daily-rewards/MinLevel 3
        lives-on-main-track/Enabled false
        moves-on-rank-up/MovesOnRankUpEnabled false
        gift-box/Enabled false
        """;

    const string Coins = """
        level-currency/CurrencyFromLevelCompleteMin 15
        level-currency/CurrencyFromLevelCompleteMax 25
        currency/CurrencyFromLevelCompleteMin 15
        currency/CurrencyFromLevelCompleteMax 25
        interactive-coin-multiplier/InteractiveCoinMultiplierMultipliers "2;3;5;3;2"
        golden-block/MinCoinsGoldenBlock 10
        golden-block/MaxCoinsGoldenBlock 20
        tormel-level-up/FallBackRewardMinCoins 20
        tormel-level-up/FallBackRewardMaxCoins 40
        tormel-goals/GoalMinReward 10
        tormel-goals/GoalMaxReward 30
        tormel-gift-box/CurrencyRewardMin 30
        tormel-gift-box/CurrencyRewardMax 61
        skin/AdReward 25
        skin/BaseThemeCost 100
        skin/ThemeCostIncrease 125
        challenge/RemoteRewards "15,16"
        challenge/RewardIncrement 1
        challenge/EndRewardIncrement 1
        challenge/RemoteCosts "0,10,11"
        challenge/CostIncrement 1
        challenge/EndCostIncrement 1
        letter-blocks/RewardCoinAmount 12
        color-mode/MinReward 10
        color-mode/MaxReward 17
        pvp-mode/FirstPlaceCoinReward 12
        tormel-match-block/RewardCoinAmount 20
        contagious-mode/IncomePerMovedOutBlock 1
        scavenger-hunt/BaseReward 20
        scavenger-hunt/RewardIncreaseAmount 2
        scavenger-hunt/RewardCap 40
        daily-race/EnableDailyRaceDifficulties true
        daily-race/DailyRaceDifficultyRaceLevels "2,4,8"
        daily-race/DailyRaceDifficultyRewardsEasy "50,30,15"
        daily-race/DailyRaceDifficultyRewardsMedium "100,60,30"
        daily-race/DailyRaceDifficultyRewardsHard "200,120,60"
        leaderboard/LeaderboardLeagueAttributes/*/CoinRewardAmount 0,30,50,75,100,150
        paintballs/AllObjectPrices "400,500,600,700,800,900;900,1000,1100,1200,1300,1400;1400,1500,1600,1700,1800,2000"
        paintballs/AllDioramaCoinRewards "0,20,20,25,25,30;25,25,30,30,35,40;30,30,35,40,45,60"
        tormel-puzzle/PuzzleUnlockCoinReward 100
        tormel-endless/CoinBlockSpawnMinAmount 1
        tormel-endless/CoinBlockSpawnMaxAmount 2
        tormel-endless/EndlessMilestones [100,300,700,1500]
        tormel-endless/MilestoneFallbackCurrencies [30,30,40,40]
        tormel-bomb/CoinCost 100
        daily-rewards/Rewards/*/Coins 20,25,30,35,40,45,60
        battle-pass/Levels/*/LevelUpCost 30,35,40,50,60,65,75,80,90,100,110,115
        battle-pass/TokenBlockFrequency 150
        battle-pass/TokenBlockDailyCap 2
        """;

    [Theory]
    [InlineData(Opening)]
    [InlineData(Coins)]
    public void The_tuning_files_say_what_was_balanced(string table)
    {
        var wrong = new List<string>();
        foreach (var line in table.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var gap = line.IndexOf(' ');
            var (path, wanted) = (line[..gap].Split('/'), line[(gap + 1)..].Trim());
            var found = Find(Read(path[0]), path.AsSpan(1));
            if (found != wanted)
                wrong.Add($"{line[..gap]} is {found}, not {wanted}");
        }
        Assert.Empty(wrong);
    }

    /// <summary>Every fourth rank brings a piece of a puzzle, every twentieth a skin, the others coins.</summary>
    [Fact]
    public void Ranks_bring_what_was_balanced()
    {
        var rewards = Read("tormel-level-up")!["RewardsPerLevel"]!.AsArray();
        Assert.Equal(
            Enumerable.Range(1, 30).Select(static i => (i * 4, i % 5 == 0 ? "Skin" : "Puzzle")),
            rewards.Select(static r => ((int)r!["Level"]!, (string)r["RewardType"]!))
        );
    }

    static JsonNode? Read(string file) =>
        JsonNode.Parse(
            File.ReadAllText(Path.Combine(GameHost.Content, "tuning", $"{file}.json")),
            documentOptions: new() { CommentHandling = JsonCommentHandling.Skip }
        );

    /// <param name="path">A star stands for each entry of a list.</param>
    static string Find(JsonNode? node, ReadOnlySpan<string> path)
    {
        if (node == null)
            return "missing";
        if (path.IsEmpty)
            return node.ToJsonString();
        if (path[0] != "*")
            return Find(
                int.TryParse(path[0], out var place) ? node[place] : node[path[0]],
                path[1..]
            );
        var found = new List<string>();
        foreach (var entry in node.AsArray())
            found.Add(Find(entry, path[1..]));
        return string.Join(',', found);
    }
}
