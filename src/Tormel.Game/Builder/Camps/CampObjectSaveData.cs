/*
 * Holds just the level; SetLevel derives income, cap and cost from it.
 */
namespace Tormel.Game.Builder.Camps;

public sealed record CampObjectSaveData(int Level);
