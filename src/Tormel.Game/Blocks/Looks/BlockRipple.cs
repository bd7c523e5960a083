using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>The neighbours of a block that leaves rise a little and settle again.</summary>
static class BlockRipple
{
    const float Rise = 0.03f;

    public static void Start(GameEntity leaving)
    {
        foreach (var direction in BlockService.Directions)
        {
            var cell = leaving.orientation.Position + direction;
            if (
                BlockService.GetBlockEntityAtPosition(cell) is not { hasView: true } neighbour
                || neighbour.view.Value is not BlockView view
            )
                continue;
            var up = Vector3.Transform(Vector3.UnitY, Quaternion.Inverse(view.Node.LocalRotation));
            view.Gestures.Nod(up * Rise);
        }
    }
}
