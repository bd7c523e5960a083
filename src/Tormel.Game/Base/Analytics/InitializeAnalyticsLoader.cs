using System.Globalization;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Analytics;

/// <summary>Sends the events that were held back so far, then how long each step of the start-up takes.</summary>
public sealed class InitializeAnalyticsLoader() : Loader("initialize_analytics")
{
    protected override async Task Load(LoaderCollection loaders)
    {
        // The step that this one waited for counts as loaded from the next turn on.
        await Task.Yield();
        var tracking = Tracking.Instance;
        LevelCounters.BeginSession();
        DescribePlayer(tracking);
        tracking.Init();
        foreach (var loader in loaders.Loaders)
        {
            if (loader.IsLoaded)
                Report(loader);
            else
                loader.OnLoaderFinished += Report;
        }

        void Report(Loader loader) => tracking.TrackLoadingStep(loader.Name, (long)loader.Duration);
    }

    static void DescribePlayer(Tracking tracking)
    {
        if (AnalyticsSaves.PlayerId.Value == "")
            AnalyticsSaves.PlayerId.Value = $"{Guid.NewGuid():N}";
        var memory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024 * 1024);
        tracking.SetFirebaseUserProperty("user_id", AnalyticsSaves.PlayerId.Value);
        tracking.SetFirebaseUserProperty("device_ram", $"{memory}");
        tracking.SetFirebaseUserProperty("is_debug", $"{Host.Current.Settings.IsDeveloper}");
        if (CorvaneService.Instance.IsFirstSession)
            tracking.SetFirebaseUserProperty(
                "custom_first_login_time",
                Host.Current.Clock.UnscaledTime.ToString("F2", CultureInfo.InvariantCulture)
            );
    }
}
