namespace Tormel.Game.Features.MainTrack.Reports;

/// <summary>The skins that the player wears, by their ids.</summary>
sealed record SkinPitData(string Blocks, string Tap, string Trail, string Win);
