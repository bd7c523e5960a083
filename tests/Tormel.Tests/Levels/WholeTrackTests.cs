/*
 * Plays the track twice, once in one go and once with the game closed at random moments, and
 * expects the same progress from both. The content is first tuned so that chance and rewards for
 * coming back can't make the two differ. Play is a loop of single steps which answers open
 * windows, clicks free blocks and watches that the level moves on. What it returns is text, so a
 * failed comparison shows which number went astray.
 */
using System.Text.Json.Nodes;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>From the first level to the last and on into those that return.</summary>
public sealed class WholeTrackTests
{
    /// <summary>
    /// The first level set is cut to 100 levels below, so 115 wins lead 15 levels into the repeats.
    /// </summary>
    const int Levels = 115;

    static GameContext World => PlayedGame.World;

    [Fact, Trait("Category", "Slow")]
    public void Whoever_closes_the_game_again_and_again_comes_just_as_far()
    {
        using var content = ShortTrackWithSameCoinsForEverybody();
        // The fixed seed closes the game at the same steps in each run, so a failure can be
        // repeated.
        Assert.Equal(Play(content, null), Play(content, new Random(6)));
    }

    /// <summary>What a rank brings is left to chance, and whoever comes back is paid for that: neither compares.</summary>
    static TempFolder ShortTrackWithSameCoinsForEverybody()
    {
        var content = GameHost.CopyTuning();
        content.Tune("tormel-level-up", static ranks =>
        {
            // With the highest reward equal to the lowest, whatever is drawn is the same. The
            // empty list below makes ranks use this fallback.
            ranks["FallBackRewardMaxCoins"] = ranks["FallBackRewardMinCoins"]!.GetValue<int>();
            ranks["RewardsPerLevel"] = new JsonArray();
        });
        PaysOnlyForRanks(content);
        // One of the goals is to come back often.
        content.Tune("tormel-goals", static goals => goals["Enabled"] = false);
        content.Tune("tormel", static game => game["LevelSets"]![0]!["LevelCount"] = 100);
        content.Tune("daily-rewards", static rewards => rewards["MinLevel"] = -1);
        content.Tune("leaderboard", static league => league["Enabled"] = false);
        return content;
    }

    /// <summary>The other prizes of the way are drawn, so two players never get the same.</summary>
    static void PaysOnlyForRanks(TempFolder content)
    {
        foreach (
            var (file, least, most) in ((string, string, string)[])
                [
                    ("golden-block", "MinCoinsGoldenBlock", "MaxCoinsGoldenBlock"),
                    ("tormel-gift-box", "CurrencyRewardMin", "CurrencyRewardMax"),
                ]
        )
            content.Tune(file, tuning => (tuning[least], tuning[most]) = (0, 1));
    }

    /// <param name="closing">Closes the game at a moment of every seventh level; null never does.</param>
    static string Play(TempFolder content, Random? closing)
    {
        using var played = new PlayedGame(content: content.Path);
        WaitForGame(played);
        var (level, stepsOnLevel) = (0, 0);
        // Never reached by counting down: 115 levels of at most 3000 steps are far fewer. So
        // without a Random the game is not closed.
        var stepsToClose = int.MaxValue;
        // Reaching the count isn't enough. The loop goes on until the next level is there to be
        // played, so that both runs are compared at the same point and not amid a win.
        for (; LevelService.CompletedLevels < Levels || !IsPlaying(); stepsOnLevel++)
        {
            // Turns a level that hangs into a failure that names it, instead of a test without
            // end.
            Assert.True(stepsOnLevel < 3000, $"level {level + 1} doesn't go on");
            if (LevelService.CompletedLevels != level)
            {
                (level, stepsOnLevel) = (LevelService.CompletedLevels, 0);
                // Draws 0 to 699 steps, so the game may close in play, during the win, or even on
                // a later level.
                if (closing != null && level % 7 == 0)
                    stepsToClose = closing.Next(700);
            }
            // After zero the counter runs on below it, so one draw closes the game once.
            if (stepsToClose-- == 0)
            {
                played.Restart();
                WaitForGame(played);
            }
            // Windows come first, because a click on a block behind one isn't what a player could
            // do.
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

    /// <summary>
    /// The count of blocks matters too: after the last one has gone there is nothing to click until
    /// the next level is built.
    /// </summary>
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
