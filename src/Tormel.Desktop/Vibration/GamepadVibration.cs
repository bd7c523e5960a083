using Raylib_cs;
using Tormel.Engine.Input;

namespace Tormel.Desktop.Vibration;

/// <summary>Shakes the gamepad that the player holds. Systems without a way to do so stay still.</summary>
public sealed class GamepadVibration : IVibration
{
    // Motors need this long to start at all.
    const double ShortestSeconds = 0.06;

    readonly Lock gate = new();
    readonly IMotor? motor =
        OperatingSystem.IsLinux() ? new LinuxMotor()
        : OperatingSystem.IsWindows() ? new WindowsMotor()
        : null;

    public bool IsConnected => motor != null && Raylib.IsGamepadAvailable(0);

    public void Shake(double seconds, float strength)
    {
        if (!IsConnected)
            return;
        // Talking to a wireless gamepad takes longer than a frame.
        Task.Run(() =>
        {
            lock (gate)
                motor!.Shake(Math.Max(seconds, ShortestSeconds), Math.Clamp(strength, 0, 1));
        });
    }
}
