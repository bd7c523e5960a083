/*
 * Turns kinds of feedback into shakes of a set length and strength. Impact and Notification both
 * end in Shake, which reads the stored setting each time, so a change of the switch counts from
 * the next shake on.
 */
namespace Tormel.Game.Base.Haptics;

/// <summary>Short shakes that go with what happens, unless the player has switched them off.</summary>
public sealed class TapticFeedbackService : Singleton<TapticFeedbackService>
{
    public const string Key = "Corvane.Vibration.Enabled";

    public event Action<bool>? VibrationStateChanged;

    public bool VibrationEnabled
    {
        get =>
            Host.Current.Store.GetInt(Key, Configs.App.TapticFeedbackEnabledByDefault ? 1 : 0) != 0;
        set
        {
            // Setting the value already in force stores and announces nothing, so without a stored
            // choice the configured default goes on deciding.
            if (value == VibrationEnabled)
                return;
            Host.Current.Store.SetInt(Key, value ? 1 : 0);
            VibrationStateChanged?.Invoke(value);
        }
    }

    public void Impact(ImpactFeedback feedback)
    {
        switch (feedback)
        {
            case ImpactFeedback.Light:
                Shake(0.01, 0.35f);
                break;
            case ImpactFeedback.Medium:
                Shake(0.02, 0.6f);
                break;
            case ImpactFeedback.Heavy:
                Shake(0.05, 1);
                break;
        }
    }

    public void Notification(NotificationFeedback feedback)
    {
        if (feedback != NotificationFeedback.None)
            Shake(0.02, 0.8f);
    }

    void Shake(double seconds, float strength)
    {
        if (VibrationEnabled)
            Host.Current.Settings.Vibration.Shake(seconds, strength);
    }
}
