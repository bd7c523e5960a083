using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Blasts;

/// <summary>An explosion throws all blocks around it out of the pile.</summary>
static class Blast
{
    static GameContext Game => Contexts.sharedInstance.game;

    public static void At(Vector3 center, float radius)
    {
        BlastView.Play(center, radius);
        Sounds.Play(Sound.Explosion);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        var middle = Game.levelBounds.Value.Center;
        foreach (var block in BlockService.BlockGroup.GetEntities())
        {
            var place = BlockService.PlaceOf(block);
            if (
                BlockRoles.IsInvulnerable(block)
                || LiesTooDeep(block)
                || Vector3.Distance(place, center) > radius
            )
                continue;
            if (FindIce(block) is { } ice)
                ice.ReplaceIceBlockMovesLeft(0);
            else
                ThrowOut(block, place - middle);
        }
    }

    static bool LiesTooDeep(GameEntity block) =>
        block.hasEndlessLayer
        && block.endlessLayer.Value >= Configs.TormelEndless.EndlessLayerDepth;

    /// <summary>Ice takes the blow for its block.</summary>
    static GameEntity? FindIce(GameEntity block) =>
        block.hasReferenceBlockIndex
        && Game.GetEntityWithEntityIndex(block.referenceBlockIndex.Value)
            is { hasIceBlock: true, isDestroyed: false } ice
            ? ice
            : null;

    static void ThrowOut(GameEntity block, Vector3 way)
    {
        var direction = way.Length() > 1e-5f ? Vector3.Normalize(way) : Vector3.Zero;
        block.ReplaceExplosionForce(direction * Configs.TormelBomb.ExplosionForce);
        block.isMovedOut = true;
    }
}
