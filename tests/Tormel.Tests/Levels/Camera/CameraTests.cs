using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Scenes.Modes;
using Tormel.Scenes.Previews;
using Tormel.Tests.Blocks;
using Xunit;

namespace Tormel.Tests.Levels.Camera;

public sealed class CameraTests
{
    static readonly Vector2 besideThePile = new(-300, 1000);

    static PlayedPile Start(int size = 3, int level = 10) =>
        new(
            [
                .. from x in Enumerable.Range(0, size)
                from y in Enumerable.Range(0, size)
                from z in Enumerable.Range(0, size)
                select new BlockData(new(x, y, z), BlockType.Fwd1X1),
            ],
            level - 1
        );

    static Vector3 Target => PlayedPile.World.cameraEntity!.position3.Value;

    static Vector3 Center => PlayedPile.World.levelBounds.Value.Center;

    [Fact]
    public void A_box_fills_the_view_from_its_near_side()
    {
        var box = new Bounds(Vector3.Zero, new(4, 2, 2));
        Assert.Equal(7.93f, CameraFit.Box(box, 60, 0.5f), 0.01f);
    }

    /// <summary>With everything on the screen that a player of a late level has.</summary>
    [Theory]
    [InlineData(1, 1280, 800)]
    [InlineData(2, 800, 1280)]
    [InlineData(4, 2560, 1080)]
    [InlineData(9, 1280, 800)]
    [InlineData(9, 400, 800)]
    public void A_pile_fills_its_part_of_the_screen_and_touches_no_button_at_any_turn(
        int size,
        int width,
        int height
    )
    {
        using var pile = Start(size);
        pile.Host.Screen.Resize(width, height);
        MainScreens.AddSamples(200);
        pile.Player.Wait(1);
        var (least, most) = WindowForm.IsWide ? (1000, 1500) : (720, 1080);
        var camera = pile.Host.Scene.MainCamera!;
        var toMiddle = Vector3.Distance(camera.Node.Position, Center);
        Assert.True(pile.Host.Scene.Mist.Start > toMiddle + Configs.TormelEffects.FogOffset);
        for (var turn = 0; turn < 8; turn++)
        {
            var points = TormelUtil
                .GetCorners(new(Center, new(size)))
                .Select(camera.WorldToScreen)
                .Select(static seen => new Vector2(seen.X, seen.Y))
                .ToArray();
            foreach (var a in points)
            foreach (var b in points)
                Assert.Null(pile.Host.Interface.Find((a + b) / 2));
            var heightOfPile = points.Max(p => p.Y) - points.Min(p => p.Y);
            Assert.InRange(heightOfPile, size == 1 ? least / 2 : least, most + 10);
            pile.Player.Drag(besideThePile, new(150, turn % 3 * 90 - 90));
            pile.Player.Wait(0.7);
        }
    }

    /// <summary>It takes a moment after each turn.</summary>
    [Theory]
    [InlineData(1280, 800)]
    [InlineData(400, 800)]
    public void A_long_pile_comes_as_close_as_it_has_room_and_still_touches_no_button(
        int width,
        int height
    )
    {
        using var pile = new PlayedPile(
            [
                .. from x in Enumerable.Range(0, 13)
                from y in Enumerable.Range(0, 3)
                select new BlockData(new(x, y, 0), BlockType.Fwd1X1),
            ],
            completedLevels: 9
        );
        pile.Host.Screen.Resize(width, height);
        MainScreens.AddSamples(200);
        pile.Player.Wait(1);
        var camera = pile.Host.Scene.MainCamera!;
        for (var turn = 0; turn < 9; turn++)
        {
            var points = pile
                .Blocks.SelectMany(block =>
                    TormelUtil.GetCorners(new(block.orientation.Position, Vector3.One))
                )
                .Select(camera.WorldToScreen)
                .Select(static seen => new Vector2(seen.X, seen.Y))
                .ToArray();
            foreach (var point in points)
                Assert.Null(pile.Host.Interface.Find(point));
            var size = Math.Max(
                points.Max(p => p.X) - points.Min(p => p.X),
                points.Max(p => p.Y) - points.Min(p => p.Y)
            );
            var most = WindowForm.IsWide ? 1500 : 1080;
            Assert.InRange(size, 0.7f * most, most);
            pile.Player.Drag(besideThePile, new(150, 0));
            pile.Player.Wait(1);
        }
    }

    [Fact]
    public void A_drag_turns_the_pile_by_a_sixth_of_a_degree_a_pixel()
    {
        using var pile = Start();
        var before = Target - Center;
        pile.Player.Drag(besideThePile, new(0.5f, 0), Host.StepSeconds);
        Assert.Equal(before, Target - Center);

        pile.Player.Drag(besideThePile, new(120, 0), Host.StepSeconds);
        var after = Target - Center;
        Assert.Equal(before.Length(), after.Length(), 1e-3f);
        var up = pile.Host.Scene.MainCamera!.Node.Parent!.Up;
        Assert.Equal(Vector3.Dot(before, up), Vector3.Dot(after, up), 0.5f);
        Assert.Equal(20, TurnBetween(before, after, up), 1.5f);
    }

    [Fact]
    public void The_wheel_comes_closer_to_the_point_under_the_pointer_and_a_new_level_is_seen_whole()
    {
        using var pile = Start();
        var (camera, pointer) = (pile.Host.Scene.MainCamera!, pile.Host.Pointer);
        var aim = new Vector2(800, 1300);
        var aimedAt = CameraService.ScreenToWorldPoint(Contexts.sharedInstance, aim);
        pointer.Move(aim);
        pointer.Turn(4);
        pile.Player.Wait(1);
        Assert.Equal(15, camera.FieldOfView, 0.1f);
        var now = camera.WorldToScreen(aimedAt);
        Assert.Equal(0, Vector2.Distance(aim, new(now.X, now.Y)), 20f);

        pointer.PanBy(new(200, 0));
        pile.Player.Wait(1);
        Assert.Equal(200, camera.WorldToScreen(aimedAt).X - now.X, 10f);

        pile.Build(new BlockData(new(0, 0, 0), BlockType.Fwd1X1));
        Assert.Equal(Configs.TormelEffects.CameraZoomMin, camera.FieldOfView);
        Assert.Equal(Vector3.Zero, camera.Node.LocalPosition);
    }

    [Fact]
    public void Two_fingers_pinch_or_pan()
    {
        using var pile = Start();
        var (camera, touches) = (pile.Host.Scene.MainCamera!, pile.Host.Pointer.Touches);
        Move(new(300, 900), new(700, 900), default, default);
        Move(new(200, 900), new(800, 900), new(-100, 0), new(100, 0));
        Assert.Equal(21, camera.FieldOfView, 0.1f);
        Assert.Equal(0, camera.Node.LocalPosition.Y, 0.5f);
        var before = camera.Node.LocalPosition;
        Move(new(300, 900), new(900, 900), new(100, 0), new(100, 0));
        Assert.Equal(21, camera.FieldOfView, 0.1f);
        pile.Host.Pointer.Touches.Clear();
        pile.Player.Wait(1);
        Assert.True(camera.Node.LocalPosition.X < before.X - 0.1f, "the view did not follow");

        void Move(Vector2 a, Vector2 b, Vector2 way, Vector2 otherWay)
        {
            touches.Clear();
            touches.AddRange([new Touch(0, a, way), new Touch(1, b, otherWay)]);
            pile.Step();
        }
    }

    [Fact]
    public void The_keys_do_all_that_the_mouse_does()
    {
        using var pile = Start();
        var camera = pile.Host.Scene.MainCamera!;
        var before = Target - Center;
        Hold(0.5, Key.Shift, Key.Right);
        Assert.Equal(45, TurnBetween(before, Target - Center, Vector3.UnitY), 3f);
        pile.Player.Wait(1);
        Assert.Equal(0, camera.Node.Parent!.Right.Y, 0.02f);
        before = Target - Center;
        Hold(0.2, Key.Shift, Key.Up);
        Assert.Equal(18, TurnBetween(before, Target - Center, camera.Node.Parent.Right), 3f);
        Hold(0.5, Key.Plus);
        Assert.True(camera.FieldOfView < Configs.TormelEffects.CameraZoomMin - 3);
        Hold(0.2, Key.Control, Key.Right);
        Assert.True(camera.Node.LocalPosition.X < -0.2f, "the view did not move");
        Hold(0.2, Key.Control, Key.Left);
        pile.Player.Wait(1);

        pile.Host.Keyboard.Press(Key.Space);
        pile.Step(2);
        Assert.Contains(pile.Blocks, static block => block.hasBump || block.hasMove);

        void Hold(double seconds, params Key[] keys)
        {
            foreach (var key in keys)
                pile.Host.Keyboard.Press(key);
            pile.Player.Wait(seconds);
            foreach (var key in keys)
                pile.Host.Keyboard.Release(key);
            pile.Step();
        }
    }

    static float TurnBetween(Vector3 a, Vector3 b, Vector3 axis)
    {
        a -= axis * Vector3.Dot(a, axis);
        b -= axis * Vector3.Dot(b, axis);
        return float.RadiansToDegrees(
            MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / a.Length() / b.Length(), -1, 1))
        );
    }

    /// <summary>A mode leaves the pile less room, and the main track has its own again after it.</summary>
    [Fact]
    public void A_window_that_keeps_its_form_keeps_the_distance_in_modes_too()
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        played.Player.WaitForQuietLevel();
        new LetterPlayer().Begin(played.Player, 0);
        AssertKeepsDistance(1300);
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
        played.Player.WaitForQuietLevel();
        AssertKeepsDistance(1280);

        void AssertKeepsDistance(int width)
        {
            var before = Vector3.Distance(Target, Center);
            played.Game.Host.Screen.Resize(width, 800);
            played.Step(2);
            Assert.Equal(before, Vector3.Distance(Target, Center), 0.01f);
        }
    }
}
