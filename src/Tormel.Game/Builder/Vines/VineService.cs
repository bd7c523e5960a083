namespace Tormel.Game.Builder.Vines;

public static class VineService
{
    /// <summary>What the vines on a cell look like; empty where the board has none.</summary>
    public static string GetVineAreaAssetPath(Contexts contexts, Vector2Int position)
    {
        foreach (var vine in contexts.brisquell.loadedBoard.Value.VineAreas)
            if (vine.Position == position)
                return vine.AssetPath;
        return "";
    }
}
