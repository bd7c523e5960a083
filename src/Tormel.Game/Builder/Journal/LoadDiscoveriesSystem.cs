namespace Tormel.Game.Builder.Journal;

sealed class LoadDiscoveriesSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() =>
        contexts.brisquell.SetDiscoveredObjects([
            .. SafeJson.Read<DiscoveredObjectsSaveData>(
                DiscoveredObjectsSaveData.Key,
                out var saved
            )
            && saved.Data != null
                ? saved.Data
                : Configs.BrisquellBoardObject.PreDiscoveredObjects,
        ]);
}
