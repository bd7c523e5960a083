namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>The bomb that is put on a block.</summary>
[Config("TormelPowerUpBomb")]
public interface ITormelPowerUpBombConfig : IPowerUpConfig
{
    bool HideUntilUnlockLevel { get; }

    /// <summary>Cells around it that are cleared.</summary>
    float ExplosionRadius { get; }
    float ExplosionForce { get; }
}
