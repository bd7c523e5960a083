namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>Lets the blocks shine that can leave.</summary>
[Config("TormelPowerUpHighlight")]
public interface ITormelPowerUpHighlightConfig : IPowerUpConfig;
