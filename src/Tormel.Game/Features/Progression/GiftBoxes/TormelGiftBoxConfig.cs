namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>A present hidden in the pile.</summary>
[Config("TormelGiftBox")]
public interface ITormelGiftBoxConfig
{
    /// <summary>Taps on the box until it opens.</summary>
    int TapsToOpen { get; }

    /// <summary>First level with a box, counted from 1; below 0 = none.</summary>
    int LevelStart { get; }

    /// <summary>Levels until the next one; 0 = none.</summary>
    int LevelInterval { get; }
    string CurrencyRewardIcon { get; }

    /// <summary>Without effect: the box of an endless pile comes straight towards the camera.</summary>
    Vector3 TapToCollectCameraOffset { get; }

    /// <summary>Coins in a box, at least.</summary>
    int CurrencyRewardMin { get; }

    /// <summary>They stay below this.</summary>
    int CurrencyRewardMax { get; }

    /// <summary>First layer of an endless pile with a box; below 0 = none.</summary>
    int EndlessLayerStart { get; }

    /// <summary>Layers until the next one; 0 = none.</summary>
    int EndlessLayerInterval { get; }

    /// <summary>The box itself asks for the break, without a button.</summary>
    bool HideAdButton { get; }

    /// <summary>Seconds until the button for the break comes in.</summary>
    [Remote]
    float ShowDelay { get; }

    /// <summary>Seconds until one can say no, after that.</summary>
    [Remote]
    float LoseGiftDelay { get; }
}
