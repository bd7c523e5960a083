using Tormel.Game.Features.MainTrack.Ending;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>The moves have run out: more of them for a break, or the level anew.</summary>
[ViewAsset("Tormel LevelFailPopupWithMoves")]
public sealed class LevelFailWithMovesPopup : FailPopup
{
    protected override void Build()
    {
        var (title, text) = LevelEndTitles.OfLoss(Localization.KeyLevelFailOutOfMoves);
        Fail(
            title,
            text,
            restart: LevelRestart.AfterFail,
            revive: MovesOnTheMainTrackService.GoOnWithExtraMoves,
            Localization.Current.MovesOnMainTrackFailPopupReviveMove(
                $"{Configs.Tormel.MainMovesRvMoveAmount}"
            ),
            new("main_track_moves", "")
        );
    }
}
