namespace Tormel.Game.SpecialBlocks.PowerUps;

/// <summary>The bomb that is put on a block.</summary>
[Config("TormelPowerUpBomb")]
public interface ITormelPowerUpBombConfig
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

    /// <summary>Bombs for a break.</summary>
    int RvRewardAmount { get; }

    /// <summary>Seconds until the next one.</summary>
    int RechargeTimeSeconds { get; }
    bool HideUntilUnlockLevel { get; }

    /// <summary>Cells around it that are cleared.</summary>
    float ExplosionRadius { get; }
    float ExplosionForce { get; }
}
