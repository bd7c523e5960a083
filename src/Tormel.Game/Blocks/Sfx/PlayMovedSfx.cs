namespace Tormel.Game.Blocks.Sfx;

/// <summary>Each tap on a block is heard.</summary>
public sealed class PlayMovedSfx(Contexts contexts, TormelSound moved)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ClickedBlock.Added())
{
    protected override bool Filter(GameEntity entity) => entity.isClickedBlock;

    protected override void Execute(List<GameEntity> entities) => moved.Play(contexts.audio);
}
