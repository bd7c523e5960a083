public partial class BrisquellEntity
{
    /// <summary>What shows the entity belongs to the entity that it is linked to.</summary>
    public ViewComponent view => linkedGameEntity.Value.view;
    public bool hasView => hasLinkedGameEntity && linkedGameEntity.Value.hasView;

    public AssetComponent asset => linkedGameEntity.Value.asset;
    public bool hasAsset => hasLinkedGameEntity && linkedGameEntity.Value.hasAsset;

    public AssetStringComponent assetString => linkedGameEntity.Value.assetString;
    public bool hasAssetString => hasLinkedGameEntity && linkedGameEntity.Value.hasAssetString;
}
