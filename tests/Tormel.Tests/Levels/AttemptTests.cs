using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Flow;
using Xunit;

namespace Tormel.Tests.Levels;

public class AttemptTests
{
    static readonly LevelRecord<int[]> record = new("Test_Record_");

    static GameContext World => PlayedGame.World;

    [Theory]
    [InlineData("won", AttemptEnd.Won, false)]
    [InlineData("lost", AttemptEnd.Lost, false)]
    [InlineData("begun anew", AttemptEnd.BegunAnew, false)]
    [InlineData("left", AttemptEnd.Left, true)]
    public void An_attempt_ends_once_and_only_a_level_that_goes_on_is_remembered(
        string how,
        AttemptEnd expected,
        bool isKept
    )
    {
        using var game = new PlayedGame(PlayedGame.At(5));
        Assert.True(game.Player.WaitForLevel());
        game.ClearUntil(World.currentLevelMaximumNumberOfBlocks.Value - 2);
        game.Step(2);
        record.Write(5, [1]);
        var ends = new List<AttemptEnd>();
        LevelService.AttemptOver += ends.Add;

        switch (how)
        {
            case "won":
                World.isLevelComplete = true;
                break;
            case "lost":
                World.isLevelFailed = true;
                break;
            case "begun anew":
                LevelService.EndAttempt(AttemptEnd.BegunAnew);
                LevelService.StartAgain();
                break;
            default:
                LevelService.Begin("Elsewhere", 0, static _ => { });
                break;
        }
        game.Step(3);

        Assert.Equal([expected], ends);
        Assert.Equal(isKept, record.Read(5, out _));
    }

    [Fact]
    public void What_is_open_follows_the_levels_that_were_really_won()
    {
        using var game = new PlayedGame(PlayedGame.At(5));
        Assert.True(game.Player.WaitForLevel());
        Assert.Equal(6, Unlocks.HighestLevel);

        LevelService.StartLevel(60);
        game.Step(2);
        Assert.Equal(6, Unlocks.HighestLevel);

        LevelService.StartLevel(1);
        game.Step(2);
        Assert.True(Unlocks.Reached(6));
    }
}
