using Tormel.Game.App.Loading;

namespace Tormel.Game.Services.Analytics;

public sealed class LtvServiceLoader() : Loader("ltv_service")
{
    protected override Task Load(LoaderCollection loaders)
    {
        LtvService.Instance.Report();
        return Task.CompletedTask;
    }
}
