namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>Missiles that look for blocks themselves.</summary>
[Config("TormelPowerUpMissile")]
public interface ITormelPowerUpMissileConfig : IPowerUpConfig
{
    /// <summary>Missiles in a salvo, at most.</summary>
    int NumberOfRocketsSpawned { get; }

    /// <summary>Cells that their arc rises above the tapped side.</summary>
    int RocketBallisticArcExtrusionAmount { get; }

    /// <summary>Cells below that side from which they start.</summary>
    float MissileStartPositionShift { get; }

    /// <summary>Seconds that the first one flies.</summary>
    float MissileFlyTime { get; }

    /// <summary>Seconds that each further one flies longer, at least and at most.</summary>
    Vector2 FlyTimeDelayRangeForEachMissile { get; }

    /// <summary>Without effect: a missile always hits what it has chosen.</summary>
    float MissileHitTolerance { get; }
}
