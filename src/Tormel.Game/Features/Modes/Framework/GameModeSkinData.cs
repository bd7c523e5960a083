namespace Tormel.Game.Features.Modes.Framework;

public sealed record GameModeSkinData(string SkinType, string SkinId);
