namespace Tormel.Game.Skins.Collection;

/// <summary>One skin as designers describe it.</summary>
public abstract class SkinData
{
    /// <summary>Unique among all skins; saved keys hold it.</summary>
    public required string Id { get; init; }

    /// <summary>Key of its name in the texts.</summary>
    public string LocalizedName { get; init; } = "";

    /// <summary>Lower ones are won first; for some kinds also the level or the price.</summary>
    public int UnlockOrder { get; init; }
    public bool UnlockedByDefault { get; init; }
    public SkinUnlockType UnlockType { get; init; }
    public string? Icon { get; init; }

    /// <summary>Shown on progress bars instead of the icon.</summary>
    public string? ProgressIconOverride { get; init; }
    public int DisplayOrder { get; init; }
    public float Price { get; init; }

    /// <summary>Takes the place of the unlock type's name in events.</summary>
    public string PurchaseTypeTrackingOverride { get; set; } = "";

    /// <summary>What the skin dresses: "Blocks", "Trails", "Tap" or "WinEffect".</summary>
    public abstract string Type { get; }
}
