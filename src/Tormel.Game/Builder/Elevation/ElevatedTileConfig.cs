namespace Tormel.Game.Builder.Elevation;

/// <summary>A kind of raised tile.</summary>
/// <param name="Offset">How much higher things on it stand; a cell is 5.12 wide.</param>
/// <param name="Level">Only tiles of one level count as level ground.</param>
/// <param name="Asset">Without effect: the ground draws its steps itself.</param>
public sealed record ElevatedTileConfig(string Id, float Offset, int Level, string Asset);
