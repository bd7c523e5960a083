namespace Tormel.Game.Builder.Objects;

public sealed record BoardObjectConfig
{
    public required string Id { get; init; }
    public string Name { get; init; } = "";

    /// <summary>The family; "crate" marks crates.</summary>
    public string Type { get; init; } = "";

    /// <summary>The step in its family, from simple to grand.</summary>
    public int Level { get; init; } = 1;

    /// <summary>Cash for making it the first time.</summary>
    public int DiscoveryReward { get; init; }

    /// <summary>The object that counts as found instead of this one.</summary>
    public string OverrideDiscoveryId { get; init; } = "";
    public bool IsDraggable { get; init; }
    public bool CanDelete { get; init; }

    /// <summary>Its model, if it has another name than the thing itself.</summary>
    public string AssetPath
    {
        get => field.Length > 0 ? field : Id;
        init;
    } = "";

    /// <summary>The photograph of its model.</summary>
    public string Picture => "builder/" + AssetPath;

    /// <summary>Without effect, as the next ones: model and picture are found by their name.</summary>
    public AssetReference AssetReference { get; init; } = AssetReference.None;
    public AssetReference SpriteAssetReference { get; init; } = AssetReference.None;
    public AssetReference UiObject { get; init; } = AssetReference.None;

    /// <summary>In cells; its position is the lower left one.</summary>
    public Vector2Int Size { get; init; } = new(1, 1);
    public Sound ActivationAudio { get; init; }
    public Sound DeletionAudio { get; init; }
}
