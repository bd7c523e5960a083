namespace Tormel.Game.Base.Assets;

/// <summary>
/// Hands entities the stand-in of the asset that they ask for, before their view is made. Which ones are in use is
/// decided when the game starts.
/// </summary>
public sealed class ReplaceAssetsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher
            .AnyOf(GameMatcher.Asset, GameMatcher.AssetReference, GameMatcher.AssetString)
            .Added()
    ),
        IInitializeSystem
{
    Dictionary<string, string> standIns = [];

    public void Initialize()
    {
        contexts.config.ReplaceAssetReplacementMainConfig(Configs.AssetReplacementMain);
        standIns = AssetReplacementService.LoadActive(Configs.AssetReplacementMain);
    }

    protected override bool Filter(GameEntity entity) => standIns.Count > 0 && !entity.hasView;

    protected override void Execute(List<GameEntity> entities)
    {
        // Written in place: nobody has to hear of it.
        foreach (var entity in entities)
        {
            if (
                entity.hasAssetReference
                && standIns.TryGetValue(entity.assetReference.Value.Name, out var reference)
            )
                entity.assetReference.Value = new(reference);
            if (entity.hasAsset)
                entity.asset.Value = StandIn(entity.asset.Value);
            else if (entity.hasAssetString)
                entity.assetString.Value = StandIn(entity.assetString.Value);
        }
    }

    string StandIn(string asset) => standIns.GetValueOrDefault(asset, asset);
}
