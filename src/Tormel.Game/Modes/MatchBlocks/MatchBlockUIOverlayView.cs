using Tormel.Game.Modes.Framework.Interface;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Modes.MatchBlocks;

/// <summary>The name of the mode, and the moves that are left.</summary>
[ViewAsset("MatchBlockOverlay")]
sealed class MatchBlockUIOverlayView : GameModeGameUiView, IAnyGameModeRemainingMovesListener
{
    readonly Chip moves = new("moves", 0);

    protected override void Make() =>
        Root.Put(
            SkyTitle(Localization.KeyTormelMatchBlockOfferPopupTitle),
            moves.At(new(0.5f, 1), y: -196)
        );

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyGameModeRemainingMovesListener>(this);
    }

    public void OnAnyGameModeRemainingMoves(GameModeEntity entity, int value) =>
        moves.Label.JumpTo(value);
}
