using Tormel.Game.Base.Games;

namespace Tormel.Game.Main.Games;

/// <summary>Ends a game so that nothing of it is left: systems, entities, and views waiting in pools.</summary>
sealed class GameUnloader(Contexts contexts)
{
    /// <summary>Keeps a listener that answers every end with a new entity from holding up the game for ever.</summary>
    const int MaxPasses = 10;

    readonly HashSet<ObjectPool<IView>> pools = [];

    public void Unload(IGame game)
    {
        game.ViewBarrierSystems?.TearDown();
        game.AfterEventsBarrierSystems?.TearDown();
        CollectPools();
        DestroyEntities(game.Name);
        Remove(game.ViewBarrierSystems, contexts.app.appSystemsViewBarrier.Value);
        Remove(game.AfterEventsBarrierSystems, contexts.app.appSystemsAfterEventsBarrier.Value);
        contexts.app.appSystems.value.Commit();
        // The game's own systems ran along in the first pass and may have made new entities: now they can't any more.
        for (var pass = 0; HasEntities(game.Name) && pass < MaxPasses; pass++)
            DestroyEntities(game.Name);
        CollectPools();
        DrainPools();
        game.Reset();
        Assets.ClearCaches();
    }

    static void Remove(Feature? systems, Feature barrier)
    {
        if (systems == null)
            return;
        systems.DeactivateReactiveSystems();
        barrier.Remove(systems);
    }

    bool HasEntities(string game) =>
        contexts.game.GetEntitiesWithGameTag(game).Count > 0
        || contexts.gameState.GetEntitiesWithGameTag(game).Count > 0
        || contexts.input.GetEntitiesWithGameTag(game).Count > 0
        || contexts.config.GetEntitiesWithGameTag(game).Count > 0
        || contexts.audio.GetEntitiesWithGameTag(game).Count > 0;

    /// <summary>Views hear of the end in one more pass of all systems, whose clean-up takes the entities away.</summary>
    void DestroyEntities(string game)
    {
        foreach (var entity in contexts.game.GetEntitiesWithGameTag(game).ToArray())
        {
            entity.isDestroyed = true;
            entity.isPooled = false;
        }
        foreach (var entity in contexts.gameState.GetEntitiesWithGameTag(game).ToArray())
            entity.isDestroyed = true;

        contexts.app.appSystems.value.Execute();
        contexts.app.appSystems.value.Cleanup();

        foreach (var entity in contexts.input.GetEntitiesWithGameTag(game).ToArray())
            entity.Destroy();
        foreach (var entity in contexts.config.GetEntitiesWithGameTag(game).ToArray())
            entity.Destroy();
        foreach (var entity in contexts.audio.GetEntitiesWithGameTag(game).ToArray())
            entity.Destroy();
    }

    void CollectPools()
    {
        foreach (var entity in contexts.game.GetGroup(GameMatcher.ObjectPool))
            pools.Add(entity.objectPool.Value);
    }

    void DrainPools()
    {
        foreach (var pool in pools)
        foreach (var view in pool.Drain())
            view.Node.Destroy();
        pools.Clear();
    }
}
