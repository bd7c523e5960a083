namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>No advertisements during the first levels.</summary>
sealed class LevelBlockAdsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CompletedLevels.Added()),
        ITearDownSystem
{
    protected override bool Filter(GameEntity entity) => entity.hasCompletedLevels;

    protected override void Execute(List<GameEntity> entities)
    {
        if (LevelService.CompletedLevels >= Configs.Level.MinLevelForAds)
            AdService.Instance.Unblock(this);
        else
            AdService.Instance.Block(this);
    }

    public void TearDown() => AdService.Instance.Unblock(this);
}
