namespace Tormel.Game.App.Saves;

/// <summary>Saved keys that got another name in a newer version: old name to new name, by kind of value.</summary>
public sealed record PrefsToPrefsMigration(
    Dictionary<string, string>? OldToNewInts,
    Dictionary<string, string>? OldToNewFloats,
    Dictionary<string, string>? OldToNewStrings
);
