using Tormel.Game.Challenges.Levels;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Ui.Dock;
using Xunit;
using static Tormel.Game.Challenges.Levels.ChallengeState;
using static Tormel.Tests.Challenges.ChallengePlay;

namespace Tormel.Tests.Challenges;

public sealed class ChallengeRulesTests
{
    static GameContext World => PlayedGame.World;

    [Fact]
    public void The_last_move_may_clear_the_challenge()
    {
        using var played = Start();
        played.Begin(2);
        played.ClearUntil(1);
        World.ReplaceChallengeRemainingMoves(1);
        PlayedGame.ClickFreeBlock();
        played.Step(20);
        Assert.False(World.isLevelFailed);
        Assert.Equal(Completed, Get(2).challengeState.Value);
        Assert.Equal(0, Get(2).challengeScore.Value);
    }

    [Fact]
    public void Taps_in_vain_cost_two_moves()
    {
        using var played = Start();
        Get(0).ReplaceChallengeMoves(15);
        played.Begin(0);
        Assert.Equal(8, Moves); // It is half as long as its level.

        played.Begin(20);
        var moves = Moves;
        PlayedGame.ClickFreeBlock();
        played.Step(4);
        Assert.Equal(moves - 1, Moves);
        ClickHeldBlock(room: false);
        played.Step(4);
        Assert.Equal(moves - 3, Moves);
        ClickHeldBlock(room: true);
        played.Step(4);
        Assert.Equal(moves - 5, Moves);
        World.ReplaceChallengeRemainingMoves(1);
        ClickHeldBlock(room: false);
        played.Step(4);
        Assert.Equal((0, true), (Moves, World.isLevelFailed));
    }

    [Fact]
    public void Who_goes_home_has_lost_the_challenge()
    {
        using var played = Start(completed: 1);
        foreach (var (level, state) in new[] { (0, Completed), (1, Failed) })
        {
            played.Begin(level);
            DockButtons.Get(ButtonType.Home).Open();
            played.Step(3);
            played.Player.WaitForLevel();
            Assert.True(LevelService.IsMainTrack);
            Assert.Equal(state, Get(level).challengeState.Value);
        }
    }
}
