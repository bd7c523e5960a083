namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>What all power-ups of the side bar have in common.</summary>
public interface IPowerUpConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with it, counted from 1.</summary>
    [Remote]
    int MinLevel { get; }

    /// <summary>There its lesson waits until few blocks are left.</summary>
    bool WaitForBlockCount { get; }

    /// <summary>As few as this.</summary>
    int BlockCountToWait { get; }

    /// <summary>Uses for a break.</summary>
    int RvRewardAmount { get; }

    /// <summary>Seconds until the next one. Blocks shine as long under the highlight: never 0.</summary>
    int RechargeTimeSeconds { get; }
}
