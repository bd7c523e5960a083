using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Analytics;

/// <summary>Says what the game notes down, lets the player refuse it, and deletes all that is saved.</summary>
[ViewAsset("PrivacyPopup")]
sealed class PrivacyPopup : Popup
{
    protected override void Build()
    {
        CloseButton();
        Add(
            Title(Localization.KeySettingsGdprOptOutButton),
            Copy(Localization.KeyPrivacyCopy),
            SwitchRow(
                    "book",
                    Localization.KeyPrivacyLog,
                    static () => EventLog.Instance.IsAllowed,
                    static () => EventLog.Instance.IsAllowed = !EventLog.Instance.IsAllowed
                )
                .Wide(784),
            MenuRow("trash", Localization.KeyPrivacyDelete, AskToDelete).Wide(784)
        );
    }

    void AskToDelete() => Contexts.game.Open<DeleteSavedGamePopup>(canvas: CanvasType.App);
}
