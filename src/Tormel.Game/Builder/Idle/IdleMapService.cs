/*
 * Looks up what a building earns by its object id and level.
 */
namespace Tormel.Game.Builder.Idle;

public static class IdleMapService
{
    /// <summary>What a building earns now.</summary>
    public static IdleObjectLevelConfig GetIdleLevel(
        Dictionary<string, IdleObjectConfig> map,
        BrisquellEntity building
    ) => GetIdleLevel(map, building.objectId.Value, building.idleTimer.Level);

    /// <summary>
    /// The id must be in the map, or the lookup throws; a level beyond the list is clamped.
    /// </summary>
    public static IdleObjectLevelConfig GetIdleLevel(
        Dictionary<string, IdleObjectConfig> map,
        string objectId,
        int level
    ) => map[objectId].GetLevel(level);
}
