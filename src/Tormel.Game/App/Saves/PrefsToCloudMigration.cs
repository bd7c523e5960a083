namespace Tormel.Game.App.Saves;

/// <summary>Settings that became part of the player's data in a newer version, by kind of value.</summary>
public sealed record PrefsToCloudMigration(
    string[]? IntKeys,
    string[]? FloatKeys,
    string[]? StringKeys
);
