using Tormel.Game;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.MainTrack;
using Tormel.Library.Levels;
using Tormel.Scenes;
using Xunit;
using static Tormel.Tests.Challenges.ChallengePlay;

namespace Tormel.Tests.Challenges;

/// <summary>Every challenge that ships is played to its end by somebody who looks before each tap, and errs now and then.</summary>
public sealed class CarefulPlayerTests
{
    /// <summary>Seconds to find the next block: more than people take on average.</summary>
    const double Looking = 1.2;

    static GameContext World => PlayedGame.World;

    static bool IsOver =>
        World
            is { isLevelFailed: true }
                or { isLevelCompleteRequested: true }
                or { isLevelComplete: true };

    [Fact]
    public void Challenges_with_moves_forgive_the_usual_mistakes()
    {
        using var played = Start(levels: 200);
        for (var level = 0; level < Configs.Tormel.ChallengeLevelMoves.Length; level++)
        {
            var blocks = CustomLevelProvider.GetChallengeBlocks(level, ChallengeCategory.Normal)!;
            var mistakes = (int)Math.Round(SearchPlay.Of(blocks).WrongTaps.Average());
            played.Begin(level);
            while (!IsOver)
            {
                if (mistakes-- > 0)
                    ClickHeldBlock();
                else
                    PlayedGame.ClickFreeBlock();
                played.Step(2);
            }
            Assert.False(World.isLevelFailed, $"challenge {level + 1}");
        }
    }

    [Fact]
    public void Timed_challenges_leave_time_to_look()
    {
        using var played = Start(levels: 200);
        for (var level = 0; level < Configs.Tormel.ChallengeLevelTimes.Length; level++)
        {
            played.Begin(level, ChallengeCategory.Timed);
            ClearWithPauses(played.Player);
            Assert.False(World.isLevelFailed, $"timed challenge {level + 1}");
        }
    }

    [Fact]
    public void Memory_challenges_can_be_remembered_to_the_end()
    {
        using var played = Start(levels: 200);
        for (var level = 0; level < Configs.Tormel.MemoryLevelBlockCounts.Length; level++)
        {
            played.Begin(level, ChallengeCategory.Memory);
            while (!IsOver)
            {
                var next = ClickNextNumber();
                played.Step(3);
                Assert.True(next.isMovedOut, $"memory challenge {level + 1}");
            }
            Assert.False(World.isLevelFailed, $"memory challenge {level + 1}");
        }
    }

    static void ClearWithPauses(Player player)
    {
        for (var turns = 1; !IsOver; )
        {
            player.Wait(Looking);
            if (!player.TapFreeBlock())
                player.Drag(new(-200, 1090), turns++ % 4 == 3 ? new(0, 350) : new(450, 0));
        }
    }
}
