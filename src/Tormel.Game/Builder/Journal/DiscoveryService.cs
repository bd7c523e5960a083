namespace Tormel.Game.Builder.Journal;

public static class DiscoveryService
{
    /// <summary>True when the player has never had this before and it has a place in the journal.</summary>
    public static bool TryDiscovery(Contexts contexts, string objectId)
    {
        var builder = contexts.brisquell;
        var map = builder.configMap;
        if (
            map.BoardObjectConfigs.TryGetValue(objectId, out var config)
            && map.BoardObjectConfigs.ContainsKey(config.OverrideDiscoveryId)
        )
            objectId = config.OverrideDiscoveryId;
        var known = builder.discoveredObjects.Value;
        if (!map.ObjectsThatAppearInJournal.Contains(objectId) || !known.Add(objectId))
            return false;
        builder.ReplaceDiscoveredObjects(known);
        // The first lessons aren't interrupted.
        if (builder.isSaveSystemEnabled)
            builder.CreateEntity().AddNewDiscovery(objectId);
        return true;
    }
}
