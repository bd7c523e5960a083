/*
 * Starts the network watch at start-up and, where the configuration asks for it, the repeated
 * online check.
 */
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Connection;

public sealed class ReachabilityLoader() : Loader("reachability")
{
    protected override Task Load(LoaderCollection loaders)
    {
        ReachabilityService.Instance.Init();
        // Not awaited: the check loops without end, so this step would never finish.
        if (Configs.App.UseReachability)
            ReachabilityService.Instance.StartCheckingReachability().FireAndForget();
        return Task.CompletedTask;
    }
}
