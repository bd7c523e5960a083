public partial class BrisquellEntity
{
    /// <summary>It is still the one with this creation index, and hasn't ended: objects of ended entities are used again.</summary>
    public bool IsStill(int life) => isEnabled && !isDestroyed && creationIndex == life;

    /// <summary>What shows the entity belongs to the entity that it is linked to.</summary>
    public ViewComponent view => linkedGameEntity.Value.view;
    public bool hasView => hasLinkedGameEntity && linkedGameEntity.Value.hasView;

    public AssetComponent asset => linkedGameEntity.Value.asset;
    public bool hasAsset => hasLinkedGameEntity && linkedGameEntity.Value.hasAsset;

    public AssetStringComponent assetString => linkedGameEntity.Value.assetString;
    public bool hasAssetString => hasLinkedGameEntity && linkedGameEntity.Value.hasAssetString;
}
