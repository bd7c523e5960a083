/*
 * Start-up step that only registers the vibration switch with the settings and has nothing to wait
 * for.
 */
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Haptics;

public sealed class TapticFeedbackLoader() : Loader("taptic_feedback")
{
    protected override Task Load(LoaderCollection loaders)
    {
        VibrationSetting.Add();
        return Task.CompletedTask;
    }
}
