namespace Tormel.Game.SpecialBlocks.PowerUps;

/// <summary>Lets the blocks shine that can leave.</summary>
[Config("TormelPowerUpHighlight")]
public interface ITormelPowerUpHighlightConfig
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

    /// <summary>Seconds until the next one; they shine as long, so never 0.</summary>
    int RechargeTimeSeconds { get; }
}
