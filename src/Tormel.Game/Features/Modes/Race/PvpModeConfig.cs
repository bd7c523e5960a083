using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>A race against players that the game makes up.</summary>
[Config("PvpMode")]
public interface IPvpModeConfig
{
    [Remote]
    bool PvpModeEnabled { get; }

    /// <summary>Without effect: there are no adverts that would have to bring something before it is offered.</summary>
    [Remote]
    float PvpModeOfferLtvThreshold { get; }

    /// <summary>First level of the main track that offers it, counted from 1.</summary>
    [Remote]
    int PvpModeUnlockLevel { get; }

    /// <summary>Levels until the next offer; 0 = only once, then its button is there.</summary>
    [Remote]
    int PvpModeOfferFrequency { get; }

    /// <summary>Coins for the first place.</summary>
    int FirstPlaceCoinReward { get; }

    GameModeConfig GameModeConfig => Configs.GameModesGlobal.Get("PvpMode");

    /// <summary>Shows how rivals are found.</summary>
    bool PvpMatchMakingViewActive { get; }

    /// <summary>Seconds of the race.</summary>
    float TimerPerLevel { get; }

    /// <summary>Seconds until a rival is found, at least.</summary>
    float MinPlayerFindDuration { get; }

    /// <summary>The same, at most.</summary>
    float MaxPlayerFindDuration { get; }

    /// <summary>Seconds until the count-down begins.</summary>
    float DelayAfterPlayersFound { get; }

    /// <summary>Numbers counted down.</summary>
    int CountDownStepCount { get; }

    /// <summary>Seconds for each.</summary>
    float CountDownStepDuration { get; }
    string PlayerName { get; }
    Color PlayerColor { get; }

    /// <summary>Colours of the rivals; there must be enough.</summary>
    Color[] AiColors { get; }

    /// <summary>One rival each.</summary>
    PvpAiOpponentAlgorithmData[] AiOpponentAlgorithmDataList { get; }

    /// <summary>Seconds that a break adds.</summary>
    [Remote]
    float ExtraTimeReward { get; }
}
