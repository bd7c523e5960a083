namespace Tormel.Game.Main.Developer;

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

    /// <summary>As if the player had read what opens by itself on the way there, and taken the gift of the first day.</summary>
    public static void SetRead(IStore store)
    {
        store.SetInt("Tormel.MovesOnMainTrack.TutorialShown", 1);
        store.SetInt("Tormel DailyReward.StreakBonusClaimed0", 1);
        store.SetInt("Tormel.GameMechanics.TutorialSeen.linked_blocks", 1);
        store.SetInt("BQLOfferPopupSeen", 1);
        store.SetInt("Paintballs.Introduced", 1);
        // Whoever wants to race says so.
        store.SetInt("DAILY_RACE_COOLDOWN", -1);
    }
}
