/*
 * Answers questions about an object id by looking it up in the config dictionaries, so an id
 * without an entry gives false.
 */
using System.Diagnostics.CodeAnalysis;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Board;

public static class ConfigMapExtension
{
    extension(ConfigMapComponent map)
    {
        /// <summary>The object gives things when it is tapped.</summary>
        public bool IsResourceNode(string objectId) =>
            map.ResourceNodeObjectConfigs.ContainsKey(objectId);

        /// <summary>What the object can hold.</summary>
        public bool TryGetLootOf(
            string objectId,
            [NotNullWhen(true)] out ResourceNodeLootObjectConfig? loot
        )
        {
            // Two lookups in a row: the object's node gives a LootId, which finds the loot. The
            // second is skipped when the first fails, so loot is set beforehand.
            loot = null;
            return map.ResourceNodeObjectConfigs.TryGetValue(objectId, out var node)
                && map.ResourceNodeObjectLootConfigs.TryGetValue(node.LootId, out loot);
        }
    }
}
