using Tormel.Entities;

namespace Tormel.Bench.Entities;

/// <summary>A world in which somebody listens, as the game's are and as published programs were measured.</summary>
sealed class HeardWorld
{
    /// <summary>Adds up the new values.</summary>
    sealed class ModelSystem(GameContext game)
        : ReactiveSystem<GameEntity>(game, GameMatcher.ModelIndex.Added())
    {
        public long Sum { get; private set; }

        protected override bool Filter(GameEntity entity) => entity.hasModelIndex;

        protected override void Execute(List<GameEntity> entities)
        {
            foreach (var entity in entities)
                Sum += entity.modelIndex.Value;
        }
    }

    readonly ModelSystem system;

    public GameContext Game { get; } = new();

    public HeardWorld()
    {
        Game.GetGroup(GameMatcher.ModelIndex);
        Game.GetGroup(GameMatcher.AllOf(GameMatcher.ModelIndex, GameMatcher.MoveDirection));
        system = new(Game);
    }

    /// <summary>Tells the listener who has changed.</summary>
    public void Tell() => system.Execute();
}
