/*
 * Checks levels played outside the normal sequence through a running game driven by PlayedGame.
 * One test starts a custom level on top of a half-played main level, fails it, retries it, wins it
 * and expects the main level back as it was left. The others ask the level provider for
 * challenges, comparing block counts with the layout files and the list of challenges with fixed
 * totals. World and the services are static, so each test first creates a PlayedGame and waits for
 * its level.
 */
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.MainTrack;
using Tormel.Game.Features.MainTrack.Ending;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>Levels beside the main track: modes and challenges.</summary>
public sealed class OtherLevelsTests
{
    static GameContext World => PlayedGame.World;

    [Fact]
    public void A_mode_puts_its_own_level_up_and_leads_back_to_the_main_track()
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(PlayedGame.Left - 3);
        played.Step(2);
        // Taken before the other level starts. It is three blocks short of the starting count, so
        // the comparison at the end can tell a resumed level from a fresh one.
        var left = PlayedGame.Left;

        LevelService.Begin("Two in a row", 50, static _ =>
            BlockFactory.CreateLevel(
                Contexts.sharedInstance,
                [new(default, BlockType.Fwd1X1), new(new(0, 0, 1), BlockType.Fwd1X1)]
            )
        );
        LevelService.OverrideLevelCompletePopup("Tormel LevelCompletePopup");
        played.Step(2);
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(2, PlayedGame.Left);
        Assert.Equal("Two in a row", World.currentLevelMetaData.Type);

        PlayedGame.ClickFreeBlock();
        played.Step(2);
        World.isLevelFailed = true;
        Assert.True(played.Player.Press("Try again", 10));
        Assert.True(played.Player.WaitForLevel());
        // One of the two blocks was clicked away before the failure, so two means that the retry
        // rebuilt the level.
        Assert.Equal(2, PlayedGame.Left);
        Assert.Equal(1, World.currentLevelMetaData.Data.Retries);

        Assert.True(played.Player.ClearLevel());
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<LevelCompletePopup>())
        );
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitForLevel());

        Assert.Equal(left, PlayedGame.Left);
        Assert.Equal((30, 30), (LevelService.CompletedLevels, LevelService.CurrentLevel));
        // Begin was given 50 as the level number. Winning there must not mark level 50 of the main
        // track, nor pay coins.
        Assert.False(LevelService.IsLevelComplete(50));
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData(ChallengeCategory.Normal, 0, "Challenges/TormelChallenge_1", 0.5)]
    [InlineData(ChallengeCategory.Normal, 4, "Challenges/TormelChallenge_5", 0.7)]
    [InlineData(ChallengeCategory.Normal, 12, "Challenges/TormelChallenge_13", 1)]
    [InlineData(ChallengeCategory.Timed, 0, "TimedChallenges/TimedTormelChallenge_1", 1)]
    [InlineData(ChallengeCategory.Memory, 3, "MemoryChallenges/MemoryTormelChallenge_4", 1)]
    [InlineData(ChallengeCategory.Event, 3, null, 0)]
    public void A_challenge_has_the_blocks_of_its_category(
        int category,
        int level,
        string? path,
        double share
    )
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        Assert.True(played.Player.WaitForLevel());
        World.ReplaceCurrentChallengeCategory(category);
        var provider = (IChallengeLevelProvider)World.levelProvider.Value;
        LevelService.Begin(LevelService.Challenge, level, provider.CreateChallenge);
        // A category without a layout expects no blocks at all, whatever its share. Math.Round
        // takes halves to the even number: half of 25 blocks would be 12.5 and count as 12.
        var all = path == null ? 0 : LevelLibrary.Load(path)!.Blocks.Length;
        Assert.Equal((int)Math.Round(share * all), PlayedGame.Left);
    }

    [Fact]
    public void Each_challenge_says_what_it_is_about()
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        Assert.True(played.Player.WaitForLevel());
        var provider = (CustomLevelProvider)World.levelProvider.Value;
        var challenges = World.GetGroup(GameMatcher.ChallengeType);
        Assert.Equal(
            ["Memory 20", "Moves 30", "MovesAndTime 1", "Time 30"],
            challenges
                .CountBy(static challenge => challenge.challengeType.Value)
                .Select(static type => $"{type.Key} {type.Value}")
                .Order()
        );
        // Levels count from zero, so 2 is the third challenge. One distinct pair means that its
        // cost and reward agree across the types.
        var third = challenges.Where(static challenge => challenge.challengeLevel.Value == 2);
        Assert.Single(
            third.DistinctBy(static challenge =>
                (challenge.challengeCosts.Value, challenge.challengeReward.Value)
            )
        );
        // The unlock belongs to one exact level: 16 opens the challenge with index 2, while 15,
        // just before it, opens none.
        Assert.True(provider.CheckChallengeUnlockForLevel(16, out var opened));
        Assert.Equal(2, opened.challengeLevel.Value);
        Assert.False(provider.CheckChallengeUnlockForLevel(15, out _));
    }
}
