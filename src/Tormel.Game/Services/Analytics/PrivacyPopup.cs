using Tormel.Game.Ui.Popups;
using Tormel.Game.Ui.Switches;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Services.Analytics;

/// <summary>Says what the game notes down, lets the player refuse it, and deletes all that is saved.</summary>
[ViewAsset(Asset)]
sealed class PrivacyPopup : Popup
{
    public const string Asset = "PrivacyPopup";

    protected override void Build()
    {
        var log = new UiSwitch { CatchesPointer = false };
        log.SetIsToggled(EventLog.Instance.IsAllowed, animated: false);
        CloseButton();
        Add(
            Title(Localization.KeySettingsGdprOptOutButton),
            Copy(Localization.KeyPrivacyCopy),
            SettingsRow("book", Localization.KeyPrivacyLog, log, Toggle).Wide(784),
            SettingsRow("trash", Localization.KeyPrivacyDelete, Icon("forward", 48), AskToDelete)
                .Wide(784)
        );

        void Toggle()
        {
            EventLog.Instance.IsAllowed = !EventLog.Instance.IsAllowed;
            log.SetIsToggled(EventLog.Instance.IsAllowed, animated: true);
        }
    }

    void AskToDelete() => Contexts.game.CreateAppPopup(DeleteSavedGamePopup.Asset);
}
