namespace Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>The bomb that is thrown at the pile.</summary>
[Config("TormelBomb")]
public interface ITormelBombConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with it, counted from 1.</summary>
    [Remote]
    int MinLevel { get; }

    /// <summary>There it appears only once few blocks are left.</summary>
    bool WaitForBlockCount { get; }

    /// <summary>As few as this.</summary>
    int BlockCountToWait { get; }

    /// <summary>Without effect: PowerupsPurchaseBehaviour in tormel.json says how one gets more.</summary>
    [Remote]
    bool RequireRv { get; }

    /// <summary>Bombs for a break.</summary>
    [Remote]
    int RvRewardAmount { get; }

    /// <summary>Seconds until the next throw.</summary>
    [Remote]
    int RechargeTimeSeconds { get; }

    /// <summary>Coins for one.</summary>
    [Remote]
    int CoinCost { get; }

    /// <summary>Without effect: MinLevel alone says from when on it is there.</summary>
    bool HideUntilUnlockLevel { get; }

    /// <summary>Where it waits: shares of the screen, and cells from the camera.</summary>
    Vector3 RelativeScreenPosition { get; }

    /// <summary>Seconds of the finger's way that count for the aim.</summary>
    float ThrowBufferMaxTime { get; }

    /// <summary>Seconds of the flight.</summary>
    float ThrowDuration { get; }

    /// <summary>Where the flight is highest, and how high, as shares of its way.</summary>
    Vector2 ThrowCurvePositionFactor { get; }

    /// <summary>How far a flick carries on.</summary>
    float ThrowIntensity { get; }

    /// <summary>Pixels to move for a throw; less puts it back.</summary>
    float MinThrowPixelDistance { get; }

    /// <summary>Cells around the hit that are cleared.</summary>
    [Remote]
    float ExplosionRadius { get; }

    /// <summary>How hard blocks are pushed away, by every kind of bomb.</summary>
    float ExplosionForce { get; }
}
