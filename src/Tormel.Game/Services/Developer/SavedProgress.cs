namespace Tormel.Game.Services.Developer;

/// <summary>Saved games as players have them further on.</summary>
public static class SavedProgress
{
    /// <summary>As if so many levels of the main track had been won, and nothing had been begun since.</summary>
    public static void SetWon(IStore store, int levels)
    {
        store.SetInt("Tormel.CompletedLevels", levels);
        store.SetInt("Tormel.HighestLevel", levels);
        store.Delete("Tormel.WonLevel");
        for (var level = 0; level < levels; level++)
            store.SetInt($"Tormel.LevelComplete_{level}", 1);
    }
}
