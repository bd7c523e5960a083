using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>The neighbours of a block that leaves rise a little and settle again.</summary>
static class BlockRipple
{
    const float Rise = 0.03f;

    public static void Start(GameEntity leaving)
    {
        foreach (var neighbour in BlockService.GetNeighboursOfBlock(leaving))
            if (neighbour is { hasView: true, view.Value: BlockView view })
                view.Gestures.Nod(
                    Vector3.Transform(
                        Vector3.UnitY * Rise,
                        Quaternion.Inverse(view.Node.LocalRotation)
                    )
                );
    }
}
