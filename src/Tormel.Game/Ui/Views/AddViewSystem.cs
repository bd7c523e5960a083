namespace Tormel.Game.Ui.Views;

/// <summary>Makes the view of every entity that names an asset, puts it below its parent and links the two.</summary>
sealed class AddViewSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Asset.Added(),
        GameMatcher.AssetReference.Added(),
        GameMatcher.AssetString.Added()
    )
{
    protected override bool Filter(GameEntity entity) => !entity.hasView && AssetOf(entity) != null;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
            AddView(entity);
    }

    void AddView(GameEntity entity)
    {
        var asset = AssetOf(entity)!;
        var parent = entity.hasParent ? entity.parent.Value.Node : null;
        var view = entity.isPooled
            ? ViewPools.Take(contexts, asset, parent)
            : ViewPools.Create(asset, parent);
        if (view == null)
        {
            Log.Error($"Cannot find resource {asset}");
            return;
        }
        view.Name = asset;
        if (!entity.hasAsset)
            entity.AddAsset(asset);
        view.Link(contexts, entity);
        entity.AddView(view);
    }

    static string? AssetOf(GameEntity entity) =>
        entity.hasAssetReference ? entity.assetReference.Value.Name
        : entity.hasAssetString ? entity.assetString.Value
        : entity.hasAsset ? entity.asset.Value
        : null;
}
