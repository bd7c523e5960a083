/*
 * Listens for new builder entities from Initialize until TearDown and gives each its creation
 * index as id; entities created before that get none here.
 */
namespace Tormel.Game.Builder.Links;

sealed class InitializeEntityIdSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    public void Initialize() => contexts.brisquell.EntityCreated += OnEntityCreated;

    public void TearDown() => contexts.brisquell.EntityCreated -= OnEntityCreated;

    static void OnEntityCreated(Context<BrisquellEntity> context, BrisquellEntity entity) =>
        entity.AddEntityId(entity.creationIndex);
}
