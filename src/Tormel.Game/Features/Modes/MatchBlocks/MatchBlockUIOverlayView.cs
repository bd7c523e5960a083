/*
 * Shows the mode's title and, below it, a chip with the moves left. The chip starts at 0 and gets
 * its number from the remaining-moves event that Build listens to.
 */
using Tormel.Game.Features.Modes.Framework.Interface;

namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>The name of the mode, and the moves that are left.</summary>
[ViewAsset("MatchBlockOverlay")]
sealed class MatchBlockUIOverlayView : GameModeGameUiView, IAnyGameModeRemainingMovesListener
{
    Chip moves = null!;

    protected override void Build()
    {
        Title(Localization.KeyTormelMatchBlockOfferPopupTitle);
        Places.UnderTitle.Put(moves = new Chip("moves", 0));
        Scope.Listen<IAnyGameModeRemainingMovesListener>(this);
    }

    public void OnAnyGameModeRemainingMoves(GameModeEntity entity, int value) =>
        moves.Label.JumpTo(value);
}
