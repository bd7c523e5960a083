using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>Collect three of a kind before the row is full.</summary>
[Config("TormelMatchBlock")]
public interface ITormelMatchBlockConfig
{
    /// <summary>One for each kind, taken in turn.</summary>
    Color[] BlockColors { get; }

    /// <summary>Seconds without a good tap until a block shines.</summary>
    float GoldenBlockSpawnTimeDuration { get; }

    /// <summary>Places in the row.</summary>
    int TileCount { get; }

    [Remote]
    bool Enabled { get; }

    /// <summary>First level whose blocks count, from 0.</summary>
    [Remote]
    int UnlockLevel { get; }

    GameModeConfig GameModeConfig => Configs.GameModesGlobal.Get("MatchBlocks");

    /// <summary>Cleared blocks until it is offered.</summary>
    [Remote]
    int MovedOutBlockCountToShowOffer { get; }

    /// <summary>With so few blocks left they don't count.</summary>
    int MinBlockAmountToCount { get; }

    /// <summary>Moves that going on with a lost level brings.</summary>
    [Remote]
    int RetryMoveCount { get; }

    /// <summary>Moves and kinds of blocks in each of its levels.</summary>
    MatchBlocksArrangementInLevel[] BlockArrangementInLevels { get; }

    /// <summary>Coins for a level.</summary>
    [Remote]
    int RewardCoinAmount { get; }
    VideoTutorialData VideoTutorialData { get; }
}
