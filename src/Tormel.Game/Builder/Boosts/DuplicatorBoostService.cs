namespace Tormel.Game.Builder.Boosts;

public static class DuplicatorBoostService
{
    /// <summary>While the duplicator runs, a stack that was used up leaves one behind.</summary>
    /// <param name="position">Where the other stack stands.</param>
    public static void TrySpawn(Contexts contexts, string objectId, Vector2Int position) { }
}
