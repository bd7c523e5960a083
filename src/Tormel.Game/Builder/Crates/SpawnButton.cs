using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Crates;

/// <summary>The crate button's place at the foot of the screen, where things can be thrown away too.</summary>
public static class SpawnButton
{
    public static readonly Rect Area = new(384, 48, 312, 220);

    /// <param name="place">In the builder's world.</param>
    public static bool IsUnder(BrisquellContext builder, Vector3 place)
    {
        var point = BoardCamera.WorldToScreen(builder, place);
        return Area.Contains(new(point.X, point.Y));
    }
}
