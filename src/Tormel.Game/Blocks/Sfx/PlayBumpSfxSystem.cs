namespace Tormel.Game.Blocks.Sfx;

/// <summary>Knocks when a block hits another, is pushed, or can't move at all.</summary>
public sealed class PlayBumpSfxSystem(Contexts contexts, TormelSound bump, TormelSound distant)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Bump.Added(),
        GameMatcher.InvalidMove.Added()
    )
{
    protected override bool Filter(GameEntity entity) =>
        entity.hasBump || entity is { hasInvalidMove: true, hasMove: false };

    protected override void Execute(List<GameEntity> entities) =>
        (entities.TrueForAll(static block => block.isMovedByOthers) ? distant : bump).Play(
            contexts.audio
        );
}
