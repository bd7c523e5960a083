/*
 * Presents a mode with picture, title and, where it makes sense, the level that comes next, and
 * lets the player start or decline. Mode and break flag are read from the linked entity. Play
 * starts the mode at once, while BreakButton hands Start to RewardOffer as a callback. When the
 * popup is gone and no mode is active, GameModeBlocks.Decline takes the tapped door away.
 */
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Levels;

namespace Tormel.Game.Features.Modes.Offers;

/// <summary>What a mode is like, and the way into it.</summary>
[ViewAsset("GameModeOfferPopup")]
public sealed class GameModeOfferPopup : SimplePopup
{
    GameModeConfig Mode => LinkedEntity.gameModeOfferPopup.GameModeConfig;

    bool NeedsBreak => LinkedEntity.gameModeOfferPopup.RequireRvToPlay;

    protected override void Build()
    {
        Figure(ModePictures.Of(Mode), 460);
        var heading = Kit.Heading(
            Kit.Title(Mode.LocalizeTitleTextKey),
            Kit.Copy(Mode.LocalizeSubTitleTextKey)
        );
        // The blocks stand on a corner, which hangs over the card's edge.
        heading.Padding = new(0, 36, 0, 0);
        Add(heading);
        // The stored level counts from 0, so 0 is shown as 1.
        if (HasLevels)
            Add(
                Kit.Caption(
                    Localization.Current.GameModeOfferPopupLevelText(
                        $"{LevelGameModeModuleService.LevelOf(Mode).Value + 1}"
                    )
                )
            );
        Add(
            NeedsBreak ? BreakButton() : MainAnswer(Localization.KeyAnswerPlay, Play),
            Answer(Localization.KeyAnswerNotNow, () => Track("reject"))
        );
    }

    /// <summary>
    /// A number says something only if the levels come from a set and in order, not at random.
    /// </summary>
    bool HasLevels =>
        Mode
            .Modules.Select(static module => module.Config)
            .OfType<LevelModuleConfig>()
            .Any(static levels =>
                levels is { LevelSet: not null, LevelsAreSelectedRandomly: false }
            );

    UiButton BreakButton() => Kit.BreakButton(Localization.KeyAnswerPlay, button =>
        {
            RewardOffer.Ask(
                button,
                new AdCallParameters("offer_popup", Mode.ModeTrackingID + "_mode_play"),
                Start
            );
            // Tracked at the tap and not in Start, so an accept from this button doesn't prove
            // that the mode began.
            Track("accept");
        });

    void Play()
    {
        Track("accept");
        Start();
    }

    void Start() => GameModeManagementService.StartMode(Mode);

    /// <summary>
    /// The event is named after the mode: a tracking id of Pairs gives pairs_popup. The flag is
    /// sent as the text True or False.
    /// </summary>
    void Track(string result) =>
        Tracking.Instance.Track(
            Mode.ModeTrackingID.ToLowerInvariant() + "_popup",
            ("result", result),
            ("require_rv", $"{NeedsBreak}")
        );
}
