using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>Find blocks with the same picture.</summary>
[Config("PairMode")]
public interface IPairModeConfig
{
    [Remote]
    bool PairModeIsActive { get; }

    /// <summary>First level of the main track that offers it, counted from 0.</summary>
    [Remote]
    int PairModeStartLevel { get; }

    /// <summary>Levels until the next offer.</summary>
    [Remote]
    int PairModeLevelFrequency { get; }

    GameModeConfig GameModeConfig => Configs.GameModesGlobal.Get("PairMode");

    /// <summary>Blocks with the same picture.</summary>
    int MinimumRequiredBlocksToMatch { get; }

    /// <summary>One for each of its levels.</summary>
    IReadOnlyList<PairModeLevelData> PairModeLevelDataList { get; }

    /// <summary>Each level draws one for the rims of its blocks. Orange is for those that are chosen, red for bombs.</summary>
    Color[] PairModeBlockColors { get; }
    Sound PairMatchSound { get; }

    /// <summary>Without effect, as the next one: the mode's own films explain it.</summary>
    string MatchTutorial { get; }
    string BombTutorial { get; }

    /// <summary>Blocks that turn into bombs, one after the other.</summary>
    int BombCountPerLevel { get; }

    /// <summary>Seconds until one goes off.</summary>
    [Remote]
    int BombDurationInSeconds { get; }

    /// <summary>Seconds until the next one.</summary>
    int ReselectBombDelay { get; }

    /// <summary>With fewer blocks left there is none.</summary>
    int MinBlockCountToSpawnBomb { get; }
    Sound ExplosionSound { get; }
}
