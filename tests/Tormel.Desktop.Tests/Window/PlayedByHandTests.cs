using System.Numerics;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Main.Developer;
using Tormel.Scenes.Modes;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

/// <summary>Levels of the main track and of every mode, with a real mouse in a real window.</summary>
public sealed class PlayedByHandTests
{
    static GameContext World => Contexts.sharedInstance.game;

    [WindowFact(NeedsMouse = true)]
    public void A_level_is_won_by_clicks_and_later_ones_are_turned_and_zoomed()
    {
        using var window = new PlayedWindow(new MemoryStore());
        window.WaitForLevel();
        Assert.Equal(0, LevelService.CompletedLevels);
        while (BlockService.BlockGroup.Count > 0)
            LetBlockGo(window);
        Vector2? button = null;
        window.WaitFor(() => (button = window.Player.FindButton("Continue")) != null, "the popup");
        window.Click(button!.Value);
        window.WaitFor(
            () => LevelService.CompletedLevels == 1 && World.isAllFadeInComplete,
            "level 2"
        );

        window.Restart();
        window.WaitForLevel();
        Assert.Equal(1, LevelService.CompletedLevels);
        Assert.False(TurnsPile(window));
        Assert.False(ZoomsIn(window));

        Begin(window, 3);
        Assert.True(TurnsPile(window));
        Assert.False(ZoomsIn(window));

        Begin(window, 4);
        Assert.True(ZoomsIn(window));
        Assert.True(MovesAside(window));
        Assert.Empty(window.Errors);
    }

    [WindowFact(NeedsMouse = true)]
    public void A_level_of_every_mode_is_won_by_clicks()
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, 200);
        foreach (var mode in ModePlayer.All)
            mode.Learn(store);
        using var window = new PlayedWindow(store);
        window.Player.WaitForQuietLevel();
        foreach (var mode in ModePlayer.All)
        {
            mode.Begin(window.Player, level: 0);
            window.Player.WaitForQuietLevel();
            // All this took no time, so the window has to look up first.
            window.Play(0.2);
            while (!World.isLevelComplete)
            {
                Assert.False(World.isLevelFailed, $"{mode.ModeId} was lost");
                if (!Press(window, mode.GoodMoves()))
                    window.Drag(Hand.Left);
            }
            Assert.True(window.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
            GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
            window.Player.WaitForQuietLevel();
        }
        Assert.Empty(window.Errors);
    }

    /// <summary>False when none of them can be seen from here.</summary>
    static bool Press(PlayedWindow window, IEnumerable<GameEntity> blocks)
    {
        var point = blocks.Select(BlockSight.PointOn).FirstOrDefault(static point => point != null);
        if (point != null)
            window.Click(point.Value);
        return point != null;
    }

    static void Begin(PlayedWindow window, int level)
    {
        LevelService.StartLevel(level);
        window.WaitFor(
            () => World.isAllFadeInComplete && LevelService.CurrentLevel == level,
            $"level {level + 1}"
        );
    }

    static void LetBlockGo(PlayedWindow window)
    {
        foreach (var block in BlockService.BlockGroup.GetEntities())
            if (BlockService.CanLeave(block) && BlockSight.PointOn(block) is { } point)
            {
                // Every other click is over before the window looks again.
                var held = BlockService.BlockGroup.Count % 2 * 0.05;
                window.Click(point, held);
                window.WaitFor(
                    () => block.isMovedOut,
                    $"the block to leave that was clicked for {held} s"
                );
                return;
            }
        Assert.Fail("no block can be clicked");
    }

    static bool TurnsPile(PlayedWindow window)
    {
        var before = World.cameraEntity!.position3.Value;
        window.Drag(Hand.Left);
        return Vector3.Distance(before, World.cameraEntity.position3.Value) > 1;
    }

    static bool ZoomsIn(PlayedWindow window)
    {
        var before = World.camera.Value.FieldOfView;
        window.TurnWheelOverPile();
        return World.camera.Value.FieldOfView < before - 1;
    }

    static bool MovesAside(PlayedWindow window)
    {
        var before = World.camera.Value.Node.LocalPosition;
        window.Drag(Hand.Right);
        return Vector3.Distance(before, World.camera.Value.Node.LocalPosition) > 0.2f;
    }
}
