namespace Tormel.Game.Blocks.Skins;

/// <summary>One skin as designers describe it.</summary>
public abstract class SkinData
{
    /// <summary>Unique among all skins; saved keys hold it.</summary>
    public required string Id { get; init; }

    /// <summary>Key of its name in the texts.</summary>
    public required string LocalizedName { get; init; }

    /// <summary>
    /// Lower ones are won first. For skins won by level it is the level, for those with a price of their own the
    /// price, for those that open with time the seconds until then.
    /// </summary>
    public int UnlockOrder { get; set; }
    public SkinUnlockType UnlockType { get; init; }
    public bool? UnlockedByDefault { get; init; }
    public string? Icon { get; init; }

    /// <summary>Shown on progress bars instead of the icon.</summary>
    public string? ProgressIconOverride { get; init; }

    /// <summary>Place within its section of the skin screen.</summary>
    public int? DisplayOrder { get; init; }

    /// <summary>Takes the place of the unlock type's name in events.</summary>
    public string? PurchaseTypeTrackingOverride { get; set; }

    /// <summary>One of <see cref="SkinType"/>.</summary>
    public abstract string Type { get; }
}
