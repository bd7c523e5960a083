/*
 * Follows one press from step to step: a pointer going down on the board begins it, and later
 * steps keep it, drop it or turn it into a click.
 */
namespace Tormel.Game.Features.Adverts.Boards;

/// <summary>Tells a tap on a board from a drag that only passes over it.</summary>
sealed class BoardPress(BoxCollider board)
{
    const float LongestWay = 40;
    const double LongestSeconds = 0.55;

    Vector2 begin;
    double began;

    public bool IsPressed { get; private set; }

    public void Cancel() => IsPressed = false;

    /// <summary>Ask once a step.</summary>
    public bool IsClicked(Engine.Input.Pointer pointer)
    {
        var now = Host.Current.Clock.UnscaledTime;
        if (pointer.Down)
        {
            (begin, began) = (pointer.Position, now);
            IsPressed = IsOver(pointer.Position);
        }
        if (!IsPressed)
            return false;
        // The limits come before the release: letting go after 0.6 seconds, 50 units away or off
        // the board gives no click. A dropped press stays dropped until the pointer goes down
        // again.
        if (
            now - began >= LongestSeconds
            || Vector2.Distance(begin, pointer.Position) > LongestWay
            || !IsOver(pointer.Position)
        )
        {
            IsPressed = false;
            return false;
        }
        if (!pointer.Up)
            return false;
        IsPressed = false;
        return true;
    }

    bool IsOver(Vector2 point) =>
        Host.Current.Scene.MainCamera is { } camera
        && Host.Current.Scene.Colliders.Ray(camera.ScreenPointToRay(point), out var hit)
        && hit.Collider == board;
}
