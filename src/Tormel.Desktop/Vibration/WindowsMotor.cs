using System.Runtime.InteropServices;

namespace Tormel.Desktop.Vibration;

/// <summary>The first gamepad of Windows. It shakes until it is told to stop.</summary>
sealed partial class WindowsMotor : IMotor
{
    long lastShake;

    public void Shake(double seconds, float strength)
    {
        Set(strength);
        var shake = ++lastShake;
        Task.Delay(TimeSpan.FromSeconds(seconds))
            .ContinueWith(
                _ =>
                {
                    if (shake == lastShake)
                        Set(0);
                },
                TaskScheduler.Default
            );
    }

    static void Set(float strength)
    {
        var speed = (ushort)(strength * ushort.MaxValue);
        _ = XInputSetState(0, new(speed, speed));
    }

    [LibraryImport("xinput1_4.dll")]
    private static partial uint XInputSetState(uint gamepad, in Speeds speeds);

    readonly record struct Speeds(ushort Low, ushort High);
}
