using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Progression.Lives;

/// <summary>Lives instead of moves on the main track: each tap on a block that can't leave costs one.</summary>
sealed class LivesOnMainTrackFeature : Feature
{
    readonly GameContext game;

    public LivesOnMainTrackFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(
            new ExplainRuleSystem(
                static () => Configs.LivesOnMainTrack.VideoTutorialData,
                () => IsActive
            )
        );
        Add(game.On(GameMatcher.LevelEndResult.Added(), FillUp));
        Add(game.On(GameMatcher.StartLevel.Added(), Start));
        Add(game.On(GameMatcher.InvalidMove.Added(), Lose));
        Add(game.On(GameMatcher.LivesLeft.Added(), Fail));
    }

    static bool IsActive => LivesOnMainTrackService.IsActive;

    void FillUp(List<GameEntity> entities)
    {
        if (IsActive && game.levelEndResult.Value is "complete" or "retry")
            LivesOnMainTrackService.FillUp();
    }

    static void Start(List<GameEntity> entities)
    {
        if (IsActive)
            LivesOnMainTrackService.StartLevel();
    }

    static void Lose(List<GameEntity> blocks)
    {
        if (IsActive)
            LivesOnMainTrackService.Lose(blocks.Count);
    }

    void Fail(List<GameEntity> pools)
    {
        if (
            IsActive
            && pools.Exists(static pool =>
                pool.livesLeft.CategoryId == LivesOnMainTrackService.LifeCategoryId
                && pool.livesLeft.Amount < 1
            )
        )
            LevelService.LoseIf(static () => LivesOnMainTrackService.HaveRunOut);
    }
}
