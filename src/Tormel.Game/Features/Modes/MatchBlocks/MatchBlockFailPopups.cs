/*
 * Holds the two fail popups of the match mode, one for no moves left and one for a full row. Both
 * take title and text from LevelEndTitles by the reason of the loss, and differ in what their
 * button does to the running MatchMode.
 */
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Ending;

namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>No moves left.</summary>
[ViewAsset("MatchBlockMovesLevelFailPopup")]
public sealed class MatchBlockMovesLevelFailPopup : ModeFailPopup
{
    protected override void Build()
    {
        var (title, text) = LevelEndTitles.OfLoss(Localization.KeyLevelFailOutOfMoves);
        // The mode is looked up when the callback runs; if the running one is no MatchMode,
        // nothing happens.
        Fail(
            title,
            text,
            Localization.Current.MovesOnMainTrackFailPopupReviveMove(
                $"{Configs.TormelMatchBlock.RetryMoveCount}"
            ),
            "match_block_retry",
            static () => (GameModeManagementService.Running as MatchMode)?.AddMoves()
        );
    }
}

/// <summary>The row is full.</summary>
[ViewAsset("MatchBlockReviveLevelFailPopup")]
public sealed class MatchBlockReviveLevelFailPopup : ModeFailPopup
{
    protected override void Build()
    {
        var (title, text) = LevelEndTitles.OfLoss(Localization.KeyMatchFailRowFull);
        Fail(title, text, Localization.KeyMatchFailEmptyRow, "match_block_revive", static () =>
            (GameModeManagementService.Running as MatchMode)?.EmptyRow()
        );
    }
}
