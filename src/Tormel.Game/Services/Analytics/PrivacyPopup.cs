using Tormel.Game.Ui;
using Tormel.Game.Ui.Buttons;
using Tormel.Game.Ui.Popups;
using Tormel.Game.Ui.Texts;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Services.Analytics;

/// <summary>Says what the game notes down, and lets the player refuse it.</summary>
[ViewAsset(Asset)]
sealed class PrivacyPopup : Popup
{
    public const string Asset = "PrivacyPopup";

    protected override void Build()
    {
        CloseButton();
        Add(
            Kit.Title(Localization.KeySettingsGdprOptOutButton),
            Kit.Copy(Localization.KeyPrivacyCopy),
            Kit.MainButton(Localization.KeyPrivacyAllowButton, () => Choose(allowed: true)),
            Kit.Button(
                    () => Choose(allowed: false),
                    UiButtonStyle.Light,
                    Kit.Text(Localization.KeyPrivacyRefuseButton, UiLabelStyle.Subtitle)
                )
                .Sized(560, 116)
        );
    }

    void Choose(bool allowed)
    {
        EventLog.Instance.IsAllowed = allowed;
        Close();
    }
}
