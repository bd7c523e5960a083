namespace Tormel.Game.Ui.Labels;

/// <summary>Keeps an element over a thing in the scene, and away while that is behind the camera or gone.</summary>
public sealed class FollowingNode(Node target, Vector3 above = default) : Behaviour
{
    /// <summary>So far from the edges of the column it stays, wherever the thing goes. Null lets it leave.</summary>
    public float? Margin { get; init; }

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
        element.Position = Margin is { } margin
            ? new(
                Inside(place.X, element.Size.X / 2 + margin, Screen.ColumnWidth),
                Inside(place.Y, element.Size.Y / 2 + margin, Screen.ColumnHeight),
                0
            )
            : place with
            {
                Z = 0,
            };
    }

    static float Inside(float place, float least, float room) =>
        Math.Clamp(place, Math.Min(least, room / 2), Math.Max(room - least, room / 2));
}
