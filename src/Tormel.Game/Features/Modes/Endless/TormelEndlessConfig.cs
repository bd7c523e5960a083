using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>A pile that grows from below for as long as one plays.</summary>
[Config("TormelEndless")]
public interface ITormelEndlessConfig
{
    /// <summary>Cells of the pile; at least three wide.</summary>
    Vector3Int EndlessLevelSize { get; }

    /// <summary>Layers that are ready below the top.</summary>
    int EndlessLayerDepth { get; }

    /// <summary>Layers that are always there.</summary>
    int EndlessMinLayers { get; }

    /// <summary>Layers until the next one with coins.</summary>
    int CoinBlockSpawnLayerInterval { get; }

    /// <summary>Blocks with coins in it, at least.</summary>
    float CoinBlockSpawnMinAmount { get; }

    /// <summary>The same, at most.</summary>
    float CoinBlockSpawnMaxAmount { get; }

    /// <summary>How the layers are made, taken in turn.</summary>
    EndlessGenerationType[] EndlessGenerationTypes { get; }

    [Remote]
    bool EndlessEnabled { get; }

    /// <summary>First level of the main track that opens it, counted from 1.</summary>
    int UnlockLevel { get; }

    /// <summary>How one earns the clearing of a whole layer.</summary>
    EndlessLayerClearType PowerUpType { get; }

    /// <summary>Share of it that a cleared block earns.</summary>
    float PowerUpProgressSpeed { get; }

    /// <summary>Coins for it, where it is bought.</summary>
    int PowerUpCoinCost { get; }

    /// <summary>With so few blocks on the top layer it takes two at once.</summary>
    int DoubleLayerClearThreshold { get; }

    /// <summary>Seconds of play for each further rank, taken in turn.</summary>
    float[] TimePerLevel { get; }

    /// <summary>Share of a rank that a cleared block brings, at most.</summary>
    float MaxExperienceGain { get; }

    /// <summary>The same, at least.</summary>
    float MinExperienceGain { get; }

    /// <summary>The colour of each rank, taken in turn; the main track's ranks wear them too.</summary>
    Color[] EndlessLevelColors { get; }
    string CurrencyMilestoneSprite { get; }

    /// <summary>Without effect: the picture above shows the way there, too.</summary>
    string CurrencyMilestoneProgressSprite { get; }

    /// <summary>Cleared blocks that bring a reward, rising.</summary>
    int[] EndlessMilestones { get; }

    /// <summary>Coins for them when no skin is left to win.</summary>
    int[] MilestoneFallbackCurrencies { get; }

    GameModeConfig GameModeConfig => Configs.GameModesGlobal.Get("Endless");
}
