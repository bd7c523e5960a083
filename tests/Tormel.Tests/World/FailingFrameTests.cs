/*
 * Checks what a listener that throws may and may not spoil. The first test builds a small frame of
 * event and cleanup systems by hand, the second breaks a listener in a played game, and the third
 * looks at the log. The class is itself the listener for clicked blocks, and the field fails
 * decides whether it throws or counts.
 */
using Tormel.Engine;
using Tormel.Entities;
using Xunit;

namespace Tormel.Tests.World;

public sealed class FailingFrameTests : IClickedBlockListener
{
    bool fails = true;
    int heard;

    void IClickedBlockListener.OnClickedBlock(GameEntity entity)
    {
        if (fails)
            throw new InvalidOperationException("A view is broken.");
        heard++;
    }

    [Fact]
    public void A_listener_that_throws_ends_its_frame_and_the_next_one_runs()
    {
        var errors = new List<string>();
        using var host = Engine.Game.Start(errors);
        var contexts = new Contexts();
        var systems = new Feature();
        systems.Add(new GameEventSystems(contexts)).Add(new GameCleanupSystems(contexts));
        // Events come before cleanup, so an exception in Execute skips Cleanup for that frame.
        // That is why the flag is still set after the first step.
        host.Updated += () =>
        {
            systems.Execute();
            systems.Cleanup();
        };
        var block = contexts.game.CreateEntity();
        block.AddClickedBlockListener(this);
        block.isClickedBlock = true;

        host.Step();
        Assert.Equal((1, true), (errors.Count, block.isClickedBlock));

        fails = false;
        host.Step();
        // The flag was not set anew, so the event lost in the failed frame isn't delivered again,
        // but the cleanup now runs and clears it. Only setting the flag once more makes the
        // listener hear.
        Assert.Equal((1, 0, false), (errors.Count, heard, block.isClickedBlock));

        block.isClickedBlock = true;
        host.Step();
        Assert.Equal(1, heard);
    }

    [Fact]
    public void In_the_running_game_a_listener_that_throws_keeps_nobody_else_from_anything()
    {
        using var game = new PlayedGame(PlayedGame.At(5));
        game.Player.WaitForLevel();
        var (broken, other) = (PlayedGame.World.CreateEntity(), PlayedGame.World.CreateEntity());
        // The broken listener is created and added before the other one, whose count shows whether
        // its exception held the other up.
        broken.AddAnyMovedOutListener(new Leaving(() => throw new InvalidDataException()));
        var left = 0;
        other.AddAnyMovedOutListener(new Leaving(() => left++));

        PlayedGame.ClickFreeBlock();
        game.Step(60);
        Assert.Equal(1, left);
        Assert.IsType<InvalidDataException>(Assert.Single(game.Errors));

        // Playing on to the end shows that the exception left the level in a state that can still
        // be won.
        game.Player.ClearLevel();
        Assert.True(game.Player.Press("Continue"));
    }

    sealed class Leaving(Action heard) : IAnyMovedOutListener
    {
        public void OnAnyMovedOut(GameEntity entity) => heard();
    }

    [Fact]
    public void The_log_names_a_system_that_fails_again_and_again_once()
    {
        var lines = new List<string>();
        void Note(LogLevel level, string line) => lines.Add(line);
        var contexts = new Contexts();
        var systems = new GameEventSystems(contexts);
        var block = contexts.game.CreateEntity();
        block.AddClickedBlockListener(this);
        block.isClickedBlock = true;

        Log.Written += Note;
        try
        {
            for (var frame = 0; frame < 3; frame++)
            {
                // Taking the flag off and setting it again raises a new event, so the listener
                // throws in each of the three rounds.
                block.isClickedBlock = false;
                block.isClickedBlock = true;
                Log.Exception(Assert.Throws<InvalidOperationException>(systems.Execute));
            }
        }
        finally
        {
            // The event is static and would go on calling Note for other tests.
            Log.Written -= Note;
        }

        Assert.StartsWith("ClickedBlockEventSystem: ", Assert.Single(lines));
    }
}
