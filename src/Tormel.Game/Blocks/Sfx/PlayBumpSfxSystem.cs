namespace Tormel.Game.Blocks.Sfx;

/// <summary>Knocks when a block is stuck or pushed. The next good tap begins the scale anew.</summary>
public sealed class PlayBumpSfxSystem(Contexts contexts, TormelSound bump, TormelSound moved)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Bump.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasBump;

    protected override void Execute(List<GameEntity> entities)
    {
        bump.Play(contexts.audio);
        moved.Reset();
    }
}
