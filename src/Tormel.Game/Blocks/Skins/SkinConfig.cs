namespace Tormel.Game.Blocks.Skins;

/// <summary>What skins cost and how they are won.</summary>
[Config("Skin")]
public interface ISkinConfig
{
    /// <summary>Coins for a break in the skin screen.</summary>
    [Remote]
    int AdReward { get; }

    /// <summary>Coins for the first skin of a type.</summary>
    [Remote]
    int BaseThemeCost { get; }

    /// <summary>Coins by which each further one is dearer.</summary>
    [Remote]
    int ThemeCostIncrease { get; }

    /// <summary>Level from which the skin screen is open.</summary>
    [Remote]
    int SkinUnlockLevel { get; }

    /// <summary>Without effect: cells have the colours of the theme.</summary>
    Color TileBackgroundColor { get; }

    /// <summary>Ids of skins in the order in which they are won, with commas; empty = as the skins say.</summary>
    [Remote]
    string SkinUnlockOrder { get; }

    /// <summary>Prices of the first, second and further skins; empty = base and increase.</summary>
    int[] SpecificThemeCost { get; }

    /// <summary>The cell of the skin screen for each way to win a skin.</summary>
    SkinScreenViewConfig[] SelectionTemplates { get; }

    /// <summary>Without effect, as the next two: a cell dims what is locked.</summary>
    string SkinProgressLockedIcon { get; }
    string SkinProgressUnlockedIcon { get; }
    string SkinProgressUnlockableIcon { get; }

    /// <summary>Level from which won levels fill the way to the next skin.</summary>
    [Remote]
    int MinLevelForProgressSkin { get; }

    /// <summary>Percent of that way that a level brings, at least.</summary>
    [Remote]
    int MinProgress { get; }

    [Remote]
    int MaxProgress { get; }
    Sound SkinFull { get; }

    /// <summary>Chests go on when all their skins are won.</summary>
    bool ChestWithoutSkinsEnabled { get; }

    [Remote]
    int ChestLevelStart { get; }

    [Remote]
    int ChestLevelInterval { get; }

    [Remote]
    int ChestMinCurrency { get; }

    [Remote]
    int ChestMaxCurrency { get; }

    /// <summary>A new skin is put on at once.</summary>
    [Remote]
    bool AutoEquipSkins { get; }
}

/// <summary>The look of a skin's cell while it is still to be won in a certain way.</summary>
public readonly record struct SkinScreenViewConfig(SkinUnlockType Type, string Template);
