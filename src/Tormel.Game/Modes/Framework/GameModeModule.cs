namespace Tormel.Game.Modes.Framework;

public sealed record GameModeModule(string ModuleName, IGameModeModuleConfig Config);
