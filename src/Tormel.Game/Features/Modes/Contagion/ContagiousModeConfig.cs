using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Contagion;

/// <summary>Fire spreads from block to block; what it reaches is lost.</summary>
[Config("ContagiousMode")]
public interface IContagiousModeConfig
{
    [Remote]
    bool ContagiousModeActive { get; }

    /// <summary>First level of the main track that offers it, counted from 0.</summary>
    [Remote]
    int ContagiousModeStartLevel { get; }

    /// <summary>Levels until the next offer.</summary>
    [Remote]
    int ContagiousModeLevelFrequency { get; }

    /// <summary>Taps until the fire takes a step.</summary>
    [Remote]
    int ContagiousBlockTriggerFrequency { get; }

    /// <summary>Places where it breaks out, at most.</summary>
    [Remote]
    int MaxContagionOriginCount { get; }

    /// <summary>With so few blocks left it breaks out no more.</summary>
    int MinBlockCountToSpawnOrigin { get; }

    /// <summary>Blocks that a step sets on fire.</summary>
    [Remote]
    int MaxSpreadPerTurn { get; }

    /// <summary>With so few blocks left it spreads no more.</summary>
    int MinBlockCountToSpread { get; }

    /// <summary>Coins for a block that was saved.</summary>
    [Remote]
    int IncomePerMovedOutBlock { get; }

    /// <summary>Saved blocks until a golden one comes.</summary>
    [Remote]
    int GoldenBlockSpawnFrequency { get; }

    GameModeConfig ContagiousModeGameModeConfig => Configs.GameModesGlobal.Get("Contagious");

    /// <summary>Without effect: a block in flames keeps its model.</summary>
    string ContagiousModeBlockPrefabName { get; }

    /// <summary>Rows and columns of points at which a place is looked for first.</summary>
    int InitialPrecisionToFindContagiousBlockCandidate { get; }

    /// <summary>So often it looks, more closely each time.</summary>
    int MaxAttemptsToFindContagiousBlockCandidate { get; }
}
