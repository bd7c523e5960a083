using Tormel.Game.App.Saves;

namespace Tormel.Game.Levels.Counters;

/// <summary>Brings saves of the first versions to today's keys.</summary>
sealed class LevelUserDataMigrationSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        Rename("Game.CompletedLevels", LevelSaves.CompletedLevels.Key);
        Rename("Game.HighestLevel", LevelSaves.HighestLevel.Key);
        contexts.game.ReplaceCurrentLevel(LevelSaves.CompletedLevels.Value);
    }

    static void Rename(string oldKey, string newKey)
    {
        var store = Host.Current.Store;
        if (!store.Has(oldKey))
            return;
        store.SetInt(newKey, store.GetInt(oldKey));
        store.Delete(oldKey);
    }
}
