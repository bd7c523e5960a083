using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>What a tutorial points at: an element of the interface, or the block on a cell.</summary>
public readonly record struct TutorialTarget(
    Element? UiTransformToTrack,
    Vector3Int? WorldPositionToTrack
)
{
    public static implicit operator TutorialTarget(Element element) => new(element, null);

    public static implicit operator TutorialTarget(Vector3Int cell) => new(null, cell);

    /// <summary>Where it is on the screen; nothing when the element or the block on the cell is gone.</summary>
    public Rect? Find()
    {
        if (UiTransformToTrack is { IsAlive: true } element)
            return element.ScreenRect;
        if (
            Host.Current.Scene.MainCamera is not { } camera
            || WorldPositionToTrack is not { } cell
            || !BlockService.TryGetBlockEntityAtPosition(cell, out var block)
        )
            return null;
        var middle = (Vector3)block.orientation.Position;
        var place = camera.WorldToScreen(middle);
        var edge = camera.WorldToScreen(middle + camera.Node.Right * 0.5f);
        // A cube that is seen from a corner is wider than its edge.
        var half = Vector3.Distance(place with { Z = 0 }, edge with { Z = 0 }) * 1.5f;
        return new(place.X - half, place.Y - half, 2 * half, 2 * half);
    }
}
