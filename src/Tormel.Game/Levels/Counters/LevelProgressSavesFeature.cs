using Tormel.Game.App.Saves;

namespace Tormel.Game.Levels.Counters;

/// <summary>How far the player has come.</summary>
sealed class LevelProgressSavesFeature : Feature
{
    public LevelProgressSavesFeature(Contexts contexts)
    {
        var game = contexts.game;
        Add(
            new SavedComponentSystem<GameEntity, int>(
                game,
                GameMatcher.HighestLevel,
                LevelSaves.HighestLevel,
                static entity => entity.highestLevel.Value,
                game.ReplaceHighestLevel
            )
        );
        Add(
            new SavedComponentSystem<GameEntity, int>(
                game,
                GameMatcher.CompletedLevels,
                LevelSaves.CompletedLevels,
                static entity => entity.completedLevels.Value,
                game.ReplaceCompletedLevels
            )
        );
    }
}
