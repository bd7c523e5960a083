namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>A gift that fills up from level to level. It is switched off, as the skin track does the same.</summary>
[Config("GiftBox", IsPreset = true)]
public interface IGiftBoxConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>Without effect: LevelStart in tormel-gift-box.json counts.</summary>
    [Remote]
    int MinLevel { get; }

    /// <summary>Percent that a level adds, at least.</summary>
    [Remote]
    int MinProgress { get; }

    /// <summary>It stays below this.</summary>
    [Remote]
    int MaxProgress { get; }

    /// <summary>Weight of coins among the gifts.</summary>
    [Remote]
    int CoinsPercentage { get; }

    /// <summary>Weight of puzzle pieces; a skin takes their place.</summary>
    [Remote]
    int PuzzlePercentage { get; }

    /// <summary>Weight of a skin.</summary>
    [Remote]
    int SkinPercentage { get; }

    /// <summary>The skin in the first gift; empty = any.</summary>
    [Remote]
    string FirstSkin { get; }

    /// <summary>The first gift opens without a break.</summary>
    [Remote]
    bool EnableFirstProgressionSkinFree { get; }

    /// <summary>The gift opens by a tap on it alone.</summary>
    [Remote]
    bool HideAdButton { get; }

    /// <summary>Coins in a gift, at least.</summary>
    int MinCoinGet { get; }

    /// <summary>They stay below this.</summary>
    int MaxCoinGet { get; }
    string CurrencySprite { get; }

    /// <summary>Without effect: a skin takes the place of puzzle pieces.</summary>
    string PuzzleSprite { get; }
}
