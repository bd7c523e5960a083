/*
 * Starts the attribution service with a source that never answers, and finishes at once instead of
 * waiting for one.
 */
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Analytics.Attribution;

public sealed class AttributionServiceLoader() : Loader("attribution_service")
{
    protected override Task Load(LoaderCollection loaders)
    {
        AttributionService.Instance.Init(new KestruneAdjustService());
        return Task.CompletedTask;
    }
}
