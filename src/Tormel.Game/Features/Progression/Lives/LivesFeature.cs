namespace Tormel.Game.Features.Progression.Lives;

/// <summary>Counts lives of every kind. Others ask for changes with an entity.</summary>
sealed class LivesFeature : Feature
{
    public LivesFeature(Contexts contexts)
    {
        Add(new LifeCategoriesSystem(contexts));
        Add(contexts.game.On(GameMatcher.LifeOperationRequest.Added(), Change));
        Add(contexts.game.On(GameMatcher.ResetLifeRequest.Added(), Refill));
    }

    static void Change(List<GameEntity> requests)
    {
        foreach (var request in requests)
            LivesFeatureService.Apply(request.lifeOperationRequest);
    }

    static void Refill(List<GameEntity> requests)
    {
        foreach (var request in requests)
            LivesFeatureService.ResetLives(request.resetLifeRequest.Value);
    }

    sealed class LifeCategoriesSystem(Contexts contexts) : IInitializeSystem
    {
        /// <summary>Who had none left begins the day with all of them.</summary>
        public void Initialize()
        {
            var all = Configs.Lives.AllLifeCategories;
            contexts.game.ReplaceLifeCategoryDictionary(all.ToDictionary(one => one.CategoryId));
            foreach (var id in all.Where(one => one.Enabled).Select(one => one.CategoryId))
            {
                var left = LivesFeatureService.GetLives(id);
                left = left < 1 ? LivesFeatureService.GetMaxLives(id) : left;
                contexts.game.CreateEntity().AddLivesLeft(id, left);
                LivesFeatureService.SetLives(id, left);
            }
        }
    }
}
