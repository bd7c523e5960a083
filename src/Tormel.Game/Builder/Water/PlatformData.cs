using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Water;

/// <summary>What a platform on a cell of water costs.</summary>
public sealed record PlatformData(Vector2Int Position, Price Cost);
