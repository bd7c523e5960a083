namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>The bomb that is put on a block.</summary>
[Config("TormelPowerUpBomb")]
public interface ITormelPowerUpBombConfig : IPowerUpConfig
{
    /// <summary>Without effect: MinLevel alone says from when on it is there.</summary>
    bool HideUntilUnlockLevel { get; }

    /// <summary>Cells around it that are cleared.</summary>
    float ExplosionRadius { get; }

    /// <summary>Without effect: that of the thrown bomb counts for both.</summary>
    float ExplosionForce { get; }
}
