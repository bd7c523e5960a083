namespace Tormel.Game.Builder.Objects;

/// <summary>An object that gives things when tapped, and the list that they come from.</summary>
public sealed record ResourceNodeObjectConfig(string Id, string LootId);
