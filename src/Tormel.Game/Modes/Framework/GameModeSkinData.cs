namespace Tormel.Game.Modes.Framework;

public sealed record GameModeSkinData(string SkinType, string SkinId);
