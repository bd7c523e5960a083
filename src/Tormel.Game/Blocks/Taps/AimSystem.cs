using Tormel.Engine.Input;
using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Taps;

/// <summary>
/// Finds the block that the player aims at, with the mouse or with the keys, and has it answer. The arrows go from block
/// to block; Space lets the chosen one go.
/// </summary>
sealed class AimSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>How much a way to the side counts against a block in the direction of the arrow.</summary>
    const float Sideways = 0.4f;

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);

    /// <summary>Where the last arrow has led to; from there the aim goes on by itself when a block has left.</summary>
    Vector2 chosenAt;

    static Pointer Mouse => Host.Current.Pointer;

    public void Execute()
    {
        if (Mouse.Delta != Vector2.Zero || Mouse.Down)
            BlockAim.ByKeys = false;
        var (before, wasByKeys) = (BlockAim.Block, BlockAim.ByKeys);
        if (LevelKeys.AreUsed)
        {
            BlockAim.ByKeys = true;
            Host.Current.Interface.Focus.PlayWithKeys();
        }
        if (BlockInteraction.IsDisabled(contexts))
        {
            BlockAim.Block = null;
            // Whoever learns to turn the pile needs the arrows for just that.
            BlockAim.IsAtEdge = LevelKeys.Arrows != Vector2.Zero;
        }
        else
            BlockAim.Block = BlockAim.ByKeys ? Choose() : UnderMouse();
        Show(before, BlockAim.Block);
        // The first press of a key only shows where the keys are.
        if (
            LevelKeys.Tap
            && wasByKeys
            && before != null
            && before == BlockAim.Block
            && DoubleClick.Counts(contexts.game, before, chosenAt)
        )
            before.isClickedBlock = true;
    }

    GameEntity? UnderMouse()
    {
        if (Mouse.Held)
            return contexts.game.touchedBlockEntity;
        return Host.Current.Interface.IsPointerOver
            ? null
            : BlockInteraction.FindBlock(contexts, Mouse.Position);
    }

    GameEntity? Choose()
    {
        if (LevelKeys.Arrows == Vector2.Zero)
            BlockAim.IsAtEdge = false;
        var current = IsThere(BlockAim.Block) ? BlockSight.PointOn(BlockAim.Block!) : null;
        if (current is { } point)
        {
            BlockAim.Point = point;
            if (LevelKeys.Step == Vector2.Zero)
                return BlockAim.Block;
            var next = Next(LevelKeys.Step);
            BlockAim.IsAtEdge = next == null;
            chosenAt = BlockAim.Point;
            return next ?? BlockAim.Block;
        }
        if (BlockAim.Point == Vector2.Zero)
            BlockAim.Point = PlayArea.Center;
        return Nearest(static way => way.Length());
    }

    /// <summary>The next block in sight in the direction of an arrow.</summary>
    GameEntity? Next(Vector2 arrow) =>
        Nearest(way =>
        {
            var ahead = Vector2.Dot(way, arrow);
            var aside = (way - arrow * ahead).Length();
            return aside <= ahead ? way.Length() + aside * Sideways : float.PositiveInfinity;
        });

    /// <summary>Of all blocks in sight, measured where each can be seen.</summary>
    /// <param name="rate">What the way to a block costs; no end for one that doesn't come into question.</param>
    GameEntity? Nearest(Func<Vector2, float> rate)
    {
        var (nearest, place, least) = ((GameEntity?)null, BlockAim.Point, float.PositiveInfinity);
        foreach (var block in blocks)
        {
            if (block == BlockAim.Block || !IsThere(block))
                continue;
            if (BlockSight.PointOn(block) is not { } point)
                continue;
            var cost = rate(point - BlockAim.Point);
            if (cost >= least)
                continue;
            (nearest, place, least) = (block, point, cost);
        }
        BlockAim.Point = place;
        return nearest;
    }

    static bool IsThere(GameEntity? block) =>
        block
            is {
                isEnabled: true,
                isMovedOut: false,
                isDestroyed: false,
                hasView: true,
                view.Value: BlockView
            };

    /// <summary>While the player holds a tool, only a block that it fits looks up.</summary>
    void Show(GameEntity? before, GameEntity? now)
    {
        if (before == now)
            return;
        if (IsThere(before))
            ((BlockView)before!.view.Value).Gestures.LookUp(false);
        if (IsThere(now) && (!contexts.game.hasPlaceablePowerUpRequest || BlockRoles.IsPlain(now!)))
            ((BlockView)now!.view.Value).Gestures.LookUp(true);
    }
}
