/*
 * Adds a vibration row to the settings. A callback builds it, and gives null while nothing that
 * can shake is connected. Toggle flips the stored setting through TapticFeedbackService and tracks
 * the new state.
 */
using Tormel.Game.Base.Ui.Settings;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Haptics;

/// <summary>The switch for shakes in the settings, while there is something that can shake.</summary>
static class VibrationSetting
{
    public static void Add() =>
        SettingsSections.Add(static () =>
            Host.Current.Settings.Vibration.IsConnected
                ? SwitchRow(
                    "vibration",
                    Localization.KeySettingsVibrationButton,
                    static () => TapticFeedbackService.Instance.VibrationEnabled,
                    Toggle
                )
                : null
        );

    static void Toggle()
    {
        var haptics = TapticFeedbackService.Instance;
        haptics.VibrationEnabled = !haptics.VibrationEnabled;
        // Comes after the flip: switching on answers with a shake, while switching off stays still
        // because Shake checks the new value.
        haptics.Notification(NotificationFeedback.Success);
        Tracking.Instance.TrackButtonClicked("vibration", haptics.VibrationEnabled ? "on" : "off");
    }
}
