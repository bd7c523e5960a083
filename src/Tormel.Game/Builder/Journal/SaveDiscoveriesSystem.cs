namespace Tormel.Game.Builder.Journal;

sealed class SaveDiscoveriesSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.DiscoveredObjects.Added()
    )
{
    protected override void Trigger() =>
        SafeJson.Write(
            DiscoveredObjectsSaveData.Key,
            new DiscoveredObjectsSaveData([.. contexts.brisquell.discoveredObjects.Value])
        );
}
