using Tormel.Game.Ui.Settings;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Services.Haptics;

/// <summary>The switch for shakes in the settings, while there is something that can shake.</summary>
static class VibrationSetting
{
    public static void Add() =>
        SettingsSections.Add(static () =>
            Host.Current.Settings.Vibration.IsConnected ? MakeRow() : null
        );

    static Element MakeRow()
    {
        var haptics = TapticFeedbackService.Instance;
        var state = new UiSwitch { CatchesPointer = false };
        state.SetIsToggled(haptics.VibrationEnabled, animated: false);
        return SettingsRow("vibration", "Vibration", state, Toggle);

        void Toggle()
        {
            haptics.VibrationEnabled = !haptics.VibrationEnabled;
            haptics.Notification(NotificationFeedback.Success);
            state.SetIsToggled(haptics.VibrationEnabled, animated: true);
            Tracking.Instance.TrackButtonClicked(
                "vibration",
                haptics.VibrationEnabled ? "on" : "off"
            );
        }
    }
}
