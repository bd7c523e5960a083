namespace Tormel.Game.Blocks.Sfx;

/// <summary>Every level begins at the lowest note.</summary>
public sealed class ResetSfxSystem(Contexts contexts, TormelSound bump, TormelSound moved)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CurrentLevel.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasCurrentLevel;

    protected override void Execute(List<GameEntity> entities)
    {
        bump.Reset();
        moved.Reset();
    }
}
