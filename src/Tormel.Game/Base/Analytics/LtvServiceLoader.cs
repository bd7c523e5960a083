/*
 * Reports the player's worth during start-up, without waiting for anything.
 */
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Analytics;

public sealed class LtvServiceLoader() : Loader("ltv_service")
{
    protected override Task Load(LoaderCollection loaders)
    {
        LtvService.Instance.Report();
        return Task.CompletedTask;
    }
}
