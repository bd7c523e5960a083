using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>A tool that is put on a block: the player takes it, then presses the block.</summary>
/// <param name="hint">Says which block it wants.</param>
abstract class PlacedTool(PowerupType type, string icon, string logName, string hint)
    : Tool(type, icon, logName)
{
    public override bool IsInHand =>
        Game.hasPlaceablePowerUpRequest && Game.placeablePowerUpRequest.Value == Type;

    /// <summary>The block on which its first use is shown.</summary>
    protected virtual GameEntity? BlockToTeachWith =>
        BlockService.TryGetMostVisibleBlock(out var block) && BlockRoles.IsPlain(block)
            ? block
            : BlockService.FindBlockToReplace(4, 3);

    public override void Take()
    {
        PowerupService.DestroyActiveHints();
        Game.ReplacePlaceablePowerUpRequest(Type);
        if (!OverlayTutorialService.HasActiveOverlayTutorial)
            Game.Show<ToolHintView>().AddPowerUpHint(hint);
    }

    public override bool Teach(Element button, Action done)
    {
        if (BlockToTeachWith is not { } block)
            return false;
        OverlayTutorialService.Start(
            $"{Type}TutorialOverlay",
            (button, Take),
            (block.orientation.Position, () =>
            {
                UseOn(block);
                done();
            })
        );
        return true;
    }

    /// <summary>Sets to work on a block; an unfit one leaves it in the player's hand.</summary>
    public void UseOn(GameEntity block)
    {
        if (!IsInHand || !BlockRoles.IsPlain(block))
            return;
        PowerupService.CancelPowerUpRequest();
        // It waits for the tool: a further tap doesn't let it fly.
        block.hasCustomMoveFunction = true;
        Spend();
        Work(block);
    }

    /// <summary>Everything it begins belongs to the level's scope: what comes too late touches no other level.</summary>
    protected abstract void Work(GameEntity block);

    /// <summary>Does something to a block later, unless it is gone by then. Its entity may be somebody else's.</summary>
    protected static void After(float seconds, GameEntity block, Action<GameEntity> act)
    {
        var life = block.creationIndex;
        LevelService.Later(seconds, () =>
        {
            if (
                block is { isEnabled: true, isMovedOut: false, isDestroyed: false }
                && block.creationIndex == life
            )
                act(block);
        });
    }

    /// <summary>Takes a block out of play, whatever it is.</summary>
    protected static void TakeOut(GameEntity block)
    {
        BlockService.Hide(block);
        block.isMovedOut = true;
    }
}
