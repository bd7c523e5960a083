using Tormel.Game.Features.MainTrack.Ending;

namespace Tormel.Game.Features.Modes.Framework.Ending;

/// <summary>A mode's level is lost: a short break lets the player go on, else the mode is over.</summary>
public abstract class ModeFailPopup : FailPopup
{
    /// <param name="location">Names the break in the event log.</param>
    /// <param name="revive">What the break brings. The level goes on by then.</param>
    protected void Fail(
        string title,
        string text,
        string reviveText,
        string location,
        Action revive,
        string endText = Localization.KeyTormelLetterBlocksFailPopupNoThanksButton
    ) =>
        Fail(
            title,
            text,
            restart: EndGame,
            revive: () =>
            {
                LevelService.GoOn();
                revive();
            },
            reviveText,
            new AdCallParameters(
                Contexts.gameMode.hasGameModeConfig
                    ? Contexts.gameMode.gameModeConfig.Value.ModeTrackingID
                    : "",
                location
            ),
            endText
        );

    protected override void Skip() => EndGame();

    protected virtual void EndGame() =>
        GameModeManagementService.EndMode(GameModeEndType.Fail, loadMainTrack: true);
}
