using Tormel.Desktop.Window;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

/// <summary>Somebody drags the window, or the machine is busy: for a while no picture comes.</summary>
public sealed class StallTests
{
    [Theory]
    [InlineData(1 / 60.0, 1)]
    [InlineData(4 / 60.0, 4)]
    [InlineData(0.5, 5)]
    [InlineData(30, 5)]
    public void A_stall_costs_a_challenge_next_to_nothing(double seconds, int steps)
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, 30);
        using var game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
            }
        );
        var player = new Player(game);
        player.WaitForLevel();
        ChallengeStart.Play(4, ChallengeCategory.Timed);
        player.Wait(1);
        player.WaitForLevel();
        BlockService.BlockGroup.First(BlockService.CanLeave).isClickedBlock = true;
        player.Wait(0.2);
        var world = Contexts.sharedInstance.game;
        var before = world.challengeRemainingTime.Value;

        for (var due = new FixedSteps().Advance(seconds + 1e-6); due > 0; due--)
            game.Step();

        Assert.Equal(steps / 60f, before - world.challengeRemainingTime.Value, 0.001f);
    }
}
