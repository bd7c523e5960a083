namespace Tormel.Game.Base.Ui.Views;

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
        if (Make(entity, name) is not { } view)
        {
            // A popup that never shows would hold up the game for ever.
            if (entity.isModal)
                entity.Abandon();
            return;
        }
        try
        {
            Place(view.Node, ParentOf(entity, view.Node));
            view.Name = name;
            view.Link(contexts, entity);
            entity.AddView(view);
        }
        catch (Exception error)
        {
            view.Report(error);
            if (view is ModalStageView modal && entity.isModal)
                modal.GiveUp();
            view.Drop();
        }
    }

    StageView? Make(GameEntity entity, string name)
    {
        try
        {
            var view = entity.isPooled ? TakeFromPool(name) : ViewAssets.Make(name);
            if (view == null)
                Log.Error("Cannot find resource " + name);
            else if (!entity.hasAsset)
                entity.AddAsset(name);
            return view;
        }
        catch (Exception error)
        {
            StageView.Report(name, error);
            return null;
        }
    }

    StageView? TakeFromPool(string name)
    {
        if (!ViewAssets.Exists(name))
            return null;
        if (contexts.game.GetEntityWithObjectPool(name) is not { } known)
        {
            known = contexts.game.CreateEntity();
            known.AddObjectPool(name, new ObjectPool<IView>(() => ViewAssets.Make(name)!));
        }
        // Some were destroyed while they waited, together with what they hung on.
        StageView view;
        do view = (StageView)known.objectPool.Value.Get();
        while (!view.Node.IsAlive);
        return view;
    }

    /// <summary>What belongs to the interface is seen on a canvas only.</summary>
    Node? ParentOf(GameEntity entity, Node node) =>
        entity.hasParent ? entity.parent.Value.Node
        : node is Element ? contexts.game.appUnsafeForegroundCanvasEntity?.view.Value.Node
        : null;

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

    static string NameOf(GameEntity entity) =>
        entity.hasAssetReference ? entity.assetReference.Value.Name
        : entity.hasAssetString ? entity.assetString.Value
        : entity.hasAsset ? entity.asset.Value
        : "";
}
