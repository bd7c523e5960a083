using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Features.Tutorials.Overlays;
using Xunit;

namespace Tormel.Tests.Services.Tutorials;

public sealed class OverlayTutorialTests : IDisposable
{
    const string Overlay = "DrillV2TutorialOverlay";

    readonly PlayedGame played = new();
    readonly List<string> done = [];
    readonly UiButton tool;

    static GameContext World => PlayedGame.World;

    static bool IsLocked =>
        World.isOverlayTutorialBlockInteractionLocked || World.isOverlayTutorialCameraLocked;

    public OverlayTutorialTests()
    {
        played.Player.WaitForLevel();
        tool = Kit.Button("Tool", () => done.Add("real button")).Sized(150, 150);
        played.Game.Host.Interface.AddRoot("tools", 1).Put(tool.At(new(0.5f, 0), y: 400));
        played.Player.Wait(0.2);
    }

    public void Dispose() => played.Dispose();

    Vector3Int Block => World.GetGroup(GameMatcher.BlockType).First().orientation.Position;

    void Start(string name) =>
        OverlayTutorialService.Start(
            Overlay,
            (tool, () => done.Add(name + " taken")),
            (Block, () => done.Add(name + " used"))
        );

    [Fact]
    public void A_tool_is_taken_and_used_step_by_step_however_often_it_is_pressed()
    {
        Start("first");
        Start("second");
        played.Player.Wait(0.5);
        Assert.True(IsLocked);
        Assert.Equal(1, OverlayTutorialService.OverlayTutorialCount);

        var elsewhere = new System.Numerics.Vector2(100, 1000);
        played.Player.Tap(elsewhere);
        Assert.Empty(done);

        DoubleClick(tool.ScreenRect.Center);
        played.Player.Wait(0.2);
        Assert.Equal(["first taken"], done);
        Assert.Equal(1, World.overlayTutorialActiveStepIndex.Value);

        var seen = played.Game.Host.Scene.MainCamera!.WorldToScreen((System.Numerics.Vector3)Block);
        DoubleClick(new(seen.X, seen.Y));
        Assert.Equal(["first taken", "first used"], done);
        played.Player.Wait(0.1);
        Assert.False(IsLocked);
        Assert.True(World.isOverlayTutorialActive);
        played.Player.Wait(0.2);
        Assert.False(World.isOverlayTutorialActive);
        Assert.False(OverlayTutorialService.HasActiveOverlayTutorial);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void The_end_of_the_level_ends_it_and_leaves_nothing_locked()
    {
        Start("first");
        played.Player.Wait(0.5);
        World.isLevelComplete = true;
        played.Player.Wait(0.5);
        Assert.False(IsLocked || World.isOverlayTutorialActive);
        Assert.False(OverlayTutorialService.HasActiveOverlayTutorial);
    }

    void DoubleClick(System.Numerics.Vector2 point)
    {
        played.Player.Tap(point);
        played.Player.Tap(point);
    }
}
