using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Tests.Engine.Scene;

public class SceneCameraTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Screen_points_and_places_in_the_scene_answer_each_other(bool flat)
    {
        using var host = Game.Start();
        var rig = host.Scene.Create("rig");
        rig.LocalRotation = Rotations.FromEuler(30, -36, 0);
        var node = new Node("camera", rig) { LocalPosition = new(0, 0, -20) };
        var camera = node.Add(new SceneCamera { IsOrthographic = flat, Shift = new(0, 110) });

        var middle = camera.WorldToScreen(Vector3.Zero);
        Assert.Equal(
            (540, 1070, 20),
            (MathF.Round(middle.X), MathF.Round(middle.Y), MathF.Round(middle.Z))
        );
        // Up and right on the screen are up and right for the camera.
        Assert.True(
            camera.WorldToScreen(node.Right).X > 541 && camera.WorldToScreen(node.Up).Y > 1071
        );

        var place = new Vector3(1, 2, -0.5f);
        var seen = camera.WorldToScreen(place);
        Near(place, camera.ScreenToWorld(new(seen.X, seen.Y), seen.Z));
        Near(place, camera.ViewportToWorld(camera.WorldToViewport(place)));
        var ray = camera.ScreenPointToRay(new(seen.X, seen.Y));
        Near(place, ray.At(Vector3.Dot(place - ray.Origin, ray.Direction)));
        Assert.True(camera.WorldToScreen(node.ToWorld(new(0, 0, -1))).Z < 0);
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.InRange(Vector3.Distance(expected, actual), 0, 1e-3f);
}
