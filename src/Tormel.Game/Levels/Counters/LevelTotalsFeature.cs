using Tormel.Game.App.Saves;

namespace Tormel.Game.Levels.Counters;

/// <summary>Counts starts, wins and retries over the life of the game, and in its first session.</summary>
sealed class LevelTotalsFeature : Feature
{
    public LevelTotalsFeature(Contexts contexts)
    {
        var state = contexts.gameState;
        Add(new CountLevelsSystem(contexts));
        Add(
            new SavedComponentSystem<GameEntity, int>(
                contexts.game,
                GameMatcher.TotalLevels,
                LevelSaves.TotalLevels,
                static entity => entity.totalLevels.Value,
                contexts.game.ReplaceTotalLevels
            )
        );
        Save(
            GameStateMatcher.TotalLevelStarts,
            LevelSaves.Starts,
            static entity => entity.totalLevelStarts.Value,
            state.ReplaceTotalLevelStarts
        );
        Save(
            GameStateMatcher.TotalLevelStartsFirstSession,
            LevelSaves.StartsFirstSession,
            static entity => entity.totalLevelStartsFirstSession.Value,
            state.ReplaceTotalLevelStartsFirstSession
        );
        Save(
            GameStateMatcher.TotalLevelCompletes,
            LevelSaves.Completes,
            static entity => entity.totalLevelCompletes.Value,
            state.ReplaceTotalLevelCompletes
        );
        Save(
            GameStateMatcher.TotalLevelCompletesFirstSession,
            LevelSaves.CompletesFirstSession,
            static entity => entity.totalLevelCompletesFirstSession.Value,
            state.ReplaceTotalLevelCompletesFirstSession
        );
        Save(
            GameStateMatcher.TotalLevelRetries,
            LevelSaves.Retries,
            static entity => entity.totalLevelRetries.Value,
            state.ReplaceTotalLevelRetries
        );
        void Save(
            Matcher<GameStateEntity> component,
            Saved<int> saved,
            Func<GameStateEntity, int> read,
            Action<int> load
        ) =>
            Add(
                new SavedComponentSystem<GameStateEntity, int>(state, component, saved, read, load)
            );
    }
}
