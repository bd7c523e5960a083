using Tormel.Game.App.Saves;

namespace Tormel.Game.Levels.Counters;

/// <summary>Brings saves of the first versions to today's keys.</summary>
sealed class LevelUserDataMigrationSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        SavedKeys.RenameInt("Game.CompletedLevels", LevelSaves.CompletedLevels.Key);
        SavedKeys.RenameInt("Game.HighestLevel", LevelSaves.HighestLevel.Key);
        contexts.game.ReplaceCurrentLevel(LevelSaves.CompletedLevels.Value);
    }
}
