using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Upgrades;

public static class WarehouseService
{
    /// <summary>A crate gives a thing some levels higher than it would have.</summary>
    public static bool TryGetHigherLevelSpawn(
        Contexts contexts,
        BoardObjectConfig spawner,
        BoardObjectConfig spawnedObject,
        out BoardObjectConfig chosenObject
    )
    {
        chosenObject = spawnedObject;
        return false;
    }
}
