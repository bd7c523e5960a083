/*
 * Builds the update popup, whose main button starts the update and leaves the popup open, while
 * the skip button is shown only if MayGoOn allows it.
 */
using Tormel.Game.Base.App;
using Tormel.Game.Base.Rating;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Ui.ServicePopups;

/// <summary>A newer version is needed, or only wanted: then the player may go on.</summary>
[ViewAsset("ForceUpdatePopup")]
public sealed class ForceUpdatePopupView : SimplePopup
{
    const string ProductName = "Tormel";

    protected override void Build()
    {
        var texts = LocalizationService.Instance.Localization;
        Add(
            Title(texts.ForceUpdatePopupTitle(ProductName)),
            Copy(Localization.KeyForceUpdatePopupText),
            MainAnswer(
                Localization.KeyForceUpdatePopupUpdateButton,
                AppRatingService.UpdateApp,
                stays: true
            ),
            Answer(Localization.KeyForceUpdatePopupSkipButton, GoOn).Shown(MayGoOn)
        );
    }

    /// <summary>
    /// A minimum that can't be parsed blocks nobody. With a minimum of 1.4.0, version 1.3.9 gets no
    /// skip button and 1.4.0 does.
    /// </summary>
    static bool MayGoOn =>
        !Version.TryParse(Configs.App.MinimumAppVersion, out var minimum)
        || AppVersion.Current >= minimum;

    void GoOn() => LinkedEntity.asyncCanvasView.Value.TrySetResult(true);
}
