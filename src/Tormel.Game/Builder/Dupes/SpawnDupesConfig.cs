namespace Tormel.Game.Builder.Dupes;

/// <summary>Copies that follow a new thing: how many at most, how likely, and for how many seconds they stay.</summary>
public sealed record SpawnDupesConfig(int Limit = 2, float Chance = 0.5f, int Duration = 90);
