namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>The drill that goes through a row of blocks.</summary>
[Config("TormelPowerUpDrill")]
public interface ITormelPowerUpDrillConfig : IPowerUpConfig;
