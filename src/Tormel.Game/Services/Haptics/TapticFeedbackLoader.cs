using Tormel.Game.App.Loading;

namespace Tormel.Game.Services.Haptics;

public sealed class TapticFeedbackLoader() : Loader("taptic_feedback")
{
    protected override Task Load(LoaderCollection loaders)
    {
        VibrationSetting.Add();
        return Task.CompletedTask;
    }
}
