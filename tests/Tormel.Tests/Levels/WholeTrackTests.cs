using System.Text.Json.Nodes;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Ui.Modals;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>From the first level to the last and on into those that return.</summary>
public sealed class WholeTrackTests
{
    const int Levels = 115;

    static GameContext World => PlayedGame.World;

    [Fact, Trait("Category", "Slow")]
    public void Whoever_closes_the_game_again_and_again_comes_just_as_far()
    {
        using var content = ShortTrackWithSameCoinsForEverybody();
        Assert.Equal(Play(content, null), Play(content, new Random(6)));
    }

    /// <summary>What a rank brings is left to chance, and whoever comes back is paid for that: neither compares.</summary>
    static TempFolder ShortTrackWithSameCoinsForEverybody()
    {
        var content = GameHost.CopyTuning();
        var file = content.File("tuning/tormel-level-up.json");
        var tuning = JsonNode.Parse(File.ReadAllText(file))!;
        tuning["FallBackRewardMaxCoins"] = tuning["FallBackRewardMinCoins"]!.GetValue<int>();
        tuning["RewardsPerLevel"] = new JsonArray();
        File.WriteAllText(file, tuning.ToJsonString());
        PaysOnlyForRanks(content);
        // One of the goals is to come back often.
        content.Replace("tuning/tormel-goals.json", "\"Enabled\": true", "\"Enabled\": false");
        content.Replace("tuning/tormel.json", "\"LevelCount\": 300", "\"LevelCount\": 100");
        content.Replace("tuning/daily-rewards.json", "\"MinLevel\": 3", "\"MinLevel\": -1");
        content.Replace("tuning/leaderboard.json", "\"Enabled\": true", "\"Enabled\": false");
        return content;
    }

    /// <summary>The other prizes of the way are drawn, so two players never get the same.</summary>
    static void PaysOnlyForRanks(TempFolder content)
    {
        foreach (
            var (file, least, most) in ((string, string, string)[])
                [
                    ("golden-block", "MinCoinsGoldenBlock", "MaxCoinsGoldenBlock"),
                    ("currency", "CurrencyFromLevelCompleteMin", "CurrencyFromLevelCompleteMax"),
                    ("tormel-gift-box", "CurrencyRewardMin", "CurrencyRewardMax"),
                ]
        )
        {
            var path = content.File($"tuning/{file}.json");
            var tuning = JsonNode.Parse(File.ReadAllText(path))!;
            (tuning[least], tuning[most]) = (0, 1);
            File.WriteAllText(path, tuning.ToJsonString());
        }
    }

    /// <param name="closing">Closes the game at a moment of every seventh level; null never does.</param>
    static string Play(TempFolder content, Random? closing)
    {
        using var played = new PlayedGame(content: content.Path);
        WaitForGame(played);
        var (level, stepsOnLevel) = (0, 0);
        var stepsToClose = int.MaxValue;
        for (; LevelService.CompletedLevels < Levels || !IsPlaying(); stepsOnLevel++)
        {
            Assert.True(stepsOnLevel < 3000, $"level {level + 1} doesn't go on");
            if (LevelService.CompletedLevels != level)
            {
                (level, stepsOnLevel) = (LevelService.CompletedLevels, 0);
                if (closing != null && level % 7 == 0)
                    stepsToClose = closing.Next(700);
            }
            if (stepsToClose-- == 0)
            {
                played.Restart();
                WaitForGame(played);
            }
            if (ModalService.Instance.HasAnyModalUi)
                played.Player.GoOn();
            else if (IsPlaying())
                PlayedGame.ClickFreeBlock();
            played.Step();
        }
        Assert.Empty(played.Errors);
        return Progress();
    }

    static void WaitForGame(PlayedGame played) =>
        Assert.True(played.Player.WaitFor(() => played.Game.IsReady));

    static bool IsPlaying() => World.isAllFadeInComplete && PlayedGame.Left > 0;

    static string Progress()
    {
        var state = Contexts.sharedInstance.gameState;
        return $"""
            won {LevelService.CompletedLevels}, counted {state.totalLevelCompletes.Value}
            highest {LevelService.HighestLevel}, {state.highestCompletedLevel.Value}
            retries {state.totalLevelRetries.Value}
            marked {LevelService.GetCompleteNormalLevelCount()}
            coins {CurrencyService.GetGoldCurrencyBalance()}
            rank {World.userLevelBar.Value}, {World.currentUserLevelBarProgress.Value:F3}
            """;
    }
}
