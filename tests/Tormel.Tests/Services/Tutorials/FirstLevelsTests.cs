using System.Numerics;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Services.Tutorials;

public sealed class FirstLevelsTests
{
    static readonly Vector2 besideThePile = new(-200, 1000);

    [Fact]
    public void Who_has_never_seen_the_game_wins_the_first_levels_without_reading()
    {
        using var played = new PlayedGame();
        var newcomer = new Newcomer(played.Game, played.Player);
        for (var level = 1; level <= 4; level++)
        {
            var shown = newcomer.Shown;
            Assert.True(newcomer.WinLevel(patience: 200), $"level {level}");
            Assert.Equal(level != 3, newcomer.Shown > shown);
            Assert.True(newcomer.GoOn(), $"after level {level}");
        }
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void The_hand_points_at_the_next_free_block_and_keeps_out_of_the_way()
    {
        using var played = new PlayedGame();
        var player = played.Player;
        player.WaitForLevel();
        player.Wait(0.2);
        var first = Assert.Single(World.tutorialSwipe.Points);
        var point = OnScreen(played, first);

        played.Game.Host.Pointer.Press(point);
        played.Step(2);
        Assert.False(World.hasTutorialSwipe);
        played.Game.Host.Pointer.Release(point);
        player.Wait(0.5);
        Assert.Equal(1, World.GetGroup(GameMatcher.MovedOut).Count);
        Assert.NotEqual(first, Assert.Single(World.tutorialSwipe.Points));

        var popup = World.CreateGamePopup("PrivacyPopup");
        player.Wait(0.5);
        Assert.False(World.hasTutorialSwipe);
        popup.isDestroyed = true;
        player.Wait(0.5);
        Assert.True(World.hasTutorialSwipe);

        World.ReplaceLevelType("Challenge");
        World.ReplaceCurrentLevel(0);
        player.Wait(0.5);
        Assert.False(World.hasTutorialSwipe || World.hasTutorialStep);
    }

    /// <summary>300 pixels are asked for; what lies between two drags doesn't count.</summary>
    [Fact]
    public void The_drawing_that_shows_turning_stays_until_the_pile_was_turned()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 3));
        var player = played.Player;
        player.WaitForLevel();
        player.Wait(0.2);
        Assert.True(ShowsTurning);

        player.Drag(besideThePile, new(0, 200));
        player.Drag(besideThePile - new Vector2(0, 300), new(0, 40));
        player.Wait(0.5);
        Assert.True(ShowsTurning);

        player.Drag(besideThePile, new(150, 0));
        player.Wait(0.5);
        Assert.False(ShowsTurning);

        LevelService.StartCurrentLevel();
        player.WaitForLevel();
        player.Wait(0.5);
        Assert.False(ShowsTurning);
    }

    static GameContext World => PlayedGame.World;

    static bool ShowsTurning =>
        World
            .GetGroup(GameMatcher.Asset)
            .Any(static view => view is { isDestroyed: false, asset.Value: "InfinityLoopCanvas" });

    static Vector2 OnScreen(PlayedGame played, Vector3 point)
    {
        var seen = played.Game.Host.Scene.MainCamera!.WorldToScreen(point);
        return new(seen.X, seen.Y);
    }
}
