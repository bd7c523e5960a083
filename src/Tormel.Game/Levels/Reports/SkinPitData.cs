namespace Tormel.Game.Levels.Reports;

/// <summary>The skins that the player wears, by their ids.</summary>
sealed record SkinPitData(string Blocks, string Tap, string Trail, string Win);
