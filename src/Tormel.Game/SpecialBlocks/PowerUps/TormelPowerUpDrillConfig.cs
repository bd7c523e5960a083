namespace Tormel.Game.SpecialBlocks.PowerUps;

/// <summary>The drill that goes through a row of blocks.</summary>
[Config("TormelPowerUpDrill")]
public interface ITormelPowerUpDrillConfig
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

    /// <summary>Drills for a break.</summary>
    int RvRewardAmount { get; }

    /// <summary>Seconds until the next one.</summary>
    int RechargeTimeSeconds { get; }
}
