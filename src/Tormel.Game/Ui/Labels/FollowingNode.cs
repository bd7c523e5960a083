namespace Tormel.Game.Ui.Labels;

/// <summary>Keeps an element over a thing in the scene, and away while that is behind the camera or gone.</summary>
public sealed class FollowingNode(Node target, Vector3 above = default) : Behaviour
{
    protected override void OnLateUpdate()
    {
        var element = (Element)Node;
        if (!target.IsAlive || Host.Current.Scene.MainCamera is not { } camera)
        {
            element.Alpha = 0;
            return;
        }
        var place = camera.WorldToScreen(target.Position + above);
        element.Alpha = place.Z > 0 ? 1 : 0;
        element.Position = place with { Z = 0 };
    }
}
