namespace Tormel.Game.Features.Progression.Rank;

/// <summary>The bar is empty when the player sees it for the first time.</summary>
sealed class ResetProgressOnStartSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasStartLevel;

    protected override void Execute(List<GameEntity> entities)
    {
        var level = entities[0].startLevel.Value + 1;
        if (level != Configs.TormelLevelUp.LevelToUnlockLevelUp || RankSaves.HasBegun.Value)
            return;
        contexts.game.ReplaceCurrentUserLevelBarProgress(0);
        RankSaves.HasBegun.Value = true;
    }
}
