/*
 * Reacts when an entity gains one of the asset components; Filter drops those that already have a
 * view or whose name is empty. AddView takes a view from the pool or makes one, hangs its node
 * under the parent's, links it and stores it on the entity. Pools sit on game entities found by
 * asset name, the same that ViewPools.Return pushes views back into.
 */
namespace Tormel.Game.Ui.Views;

/// <summary>Gives every entity that names an asset the view for it, from a pool if it is pooled.</summary>
public sealed class AddViewSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher
            .AnyOf(GameMatcher.Asset, GameMatcher.AssetReference, GameMatcher.AssetString)
            .Added()
    )
{
    protected override bool Filter(GameEntity entity) =>
        !entity.hasView && NameOf(entity).Length > 0;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
            AddView(entity, NameOf(entity));
    }

    void AddView(GameEntity entity, string name)
    {
        var parent = entity.hasParent ? entity.parent.Value.Node : null;
        if ((entity.isPooled ? TakeFromPool(name) : ViewAssets.Make(name)) is not { } view)
        {
            Log.Error("Cannot find resource " + name);
            // A popup that never shows would hold up the game for ever.
            if (entity.isModal)
                entity.isDestroyed = true;
            return;
        }
        // This sets off the trigger again, but by the next run the entity has its view and Filter
        // drops it.
        if (!entity.hasAsset)
            entity.AddAsset(name);
        Place(view.Node, parent);
        // ViewPools.Return finds the pool by this name, so it must equal the asset name.
        view.Name = name;
        view.Link(contexts, entity);
        entity.AddView(view);
    }

    IView? TakeFromPool(string name)
    {
        // Checked before a pool is made, since the pool's factory takes for granted that Make
        // doesn't return null.
        if (!ViewAssets.Exists(name))
            return null;
        if (contexts.game.GetEntityWithObjectPool(name) is { } known)
            return known.objectPool.Value.Get();
        var pool = new ObjectPool<IView>(() => ViewAssets.Make(name)!);
        contexts.game.CreateEntity().AddObjectPool(name, pool);
        return pool.Get();
    }

    /// <summary>Puts it over all that the parent holds.</summary>
    static void Place(Node node, Node? parent)
    {
        if (parent != null)
            node.SetParent(parent, keepWorld: node.Tree != null && node is not Element);
        else if (node.Tree == null)
            Host.Current.Scene.Add(node);
        else
            node.SetParent(null);
        node.SetAsLastSibling();
    }

    /// <summary>
    /// A reference wins over a string, and a string over a plain asset.
    /// </summary>
    static string NameOf(GameEntity entity) =>
        entity.hasAssetReference ? entity.assetReference.Value.Name
        : entity.hasAssetString ? entity.assetString.Value
        : entity.hasAsset ? entity.asset.Value
        : "";
}
