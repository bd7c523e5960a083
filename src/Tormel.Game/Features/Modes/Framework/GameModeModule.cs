namespace Tormel.Game.Features.Modes.Framework;

public sealed record GameModeModule(string ModuleName, IGameModeModuleConfig Config);
