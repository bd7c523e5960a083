using Tormel.Game.Blocks.Levels.Counters;
using Tormel.Game.Blocks.Teaching;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.Challenges.DailyRace;
using Tormel.Game.Features.Progression.DailyRewards;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Skins.Paintballs;

namespace Tormel.Game.Main.Developer;

/// <summary>Saved games as players have them further on.</summary>
public static class SavedProgress
{
    /// <summary>As if so many levels of the main track had been won, and nothing had been begun since.</summary>
    public static void SetWon(IStore store, int levels)
    {
        store.SetInt(LevelSaves.CompletedLevelsKey, levels);
        store.SetInt(LevelSaves.HighestLevelKey, levels);
        store.Delete(WonLevel.Key);
        for (var level = 0; level < levels; level++)
            store.SetInt(LevelSaves.IsComplete.Key(level), 1);
    }

    /// <summary>As if the player had read what opens by itself on the way there, and taken the gift of the first day.</summary>
    public static void SetRead(IStore store)
    {
        string[] read =
        [
            MovesSaves.TutorialShown.Key,
            DailyRewardsSaves.Claimed.Key(0),
            ShowGameMechanicsTutorialPopupSystem.TutorialSeen.Key("linked_blocks"),
            BrisquellOfferPopup.Seen.Key,
            PaintballsSaves.Introduced.Key,
        ];
        foreach (var key in read)
            store.SetInt(key, 1);
        // Whoever wants to race says so.
        store.SetInt(DailyRaceSaves.CoolDownKey, -1);
    }
}
