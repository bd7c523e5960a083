namespace Tormel.Game.Blocks.Identity;

sealed class InitializeEntityIndexSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    public void Initialize() => contexts.game.EntityCreated += AddIndex;

    public void TearDown() => contexts.game.EntityCreated -= AddIndex;

    static void AddIndex(Context<GameEntity> context, GameEntity entity) =>
        entity.AddEntityIndex(entity.creationIndex);
}
