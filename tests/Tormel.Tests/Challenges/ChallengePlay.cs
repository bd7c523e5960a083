using Tormel.Game.Base.Analytics;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;

namespace Tormel.Tests.Challenges;

/// <summary>What tests of challenges have in common.</summary>
static class ChallengePlay
{
    static GameContext World => PlayedGame.World;

    public static int Moves => World.challengeRemainingMoves.Value;

    public static float Time => World.challengeRemainingTime.Value;

    /// <summary>The game of somebody who has won so many levels and completed so many challenges.</summary>
    public static PlayedGame Start(int levels = 30, int completed = 0, string? remoteValues = null)
    {
        var played = new PlayedGame(PlayedGame.At(levels), remoteValues);
        played.Player.WaitForLevel();
        for (var i = 0; i < completed; i++)
            Get(i).ReplaceChallengeState(ChallengeState.Completed);
        played.Step(2);
        return played;
    }

    public static GameEntity Get(int level, int category = ChallengeCategory.Normal) =>
        World.GetEntityWithChallengeLevel(level, category)!;

    public static void Begin(this PlayedGame played, int level, int category = 0)
    {
        ChallengeStart.Play(level, category);
        played.Player.Wait(0.5);
        played.Player.WaitForLevel();
    }

    /// <summary>Clicks a block that another one holds back.</summary>
    /// <param name="room">Whether it can go a little way until it meets the other; null if that doesn't matter.</param>
    public static void ClickHeldBlock(bool? room = null)
    {
        BlockService
            .BlockGroup.First(block =>
                BlockService.GetMaximumMoveDistance(
                    block,
                    BlockService.GetWorldMoveDirection(block)
                )
                    is var steps
                && steps < BlockService.MoveOutThreshold
                && (room == null || steps > 0 == room)
            )
            .isClickedBlock = true;
    }

    public static GameEntity ClickNextNumber()
    {
        var next = World
            .GetGroup(GameMatcher.MemoryStep)
            .First(static block => block.memoryStep.Value == World.nextMemoryStep.Value);
        next.isClickedBlock = true;
        return next;
    }

    public static TrackedEvent[] Events(string name) =>
        [.. EventLog.Instance.Events.Where(told => told.Name == name)];
}
