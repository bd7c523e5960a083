namespace Tormel.Game.Features.Modes.Framework;

/// <param name="ModuleName">Without effect: its tuning says what it is.</param>
public sealed record GameModeModule(string ModuleName, IGameModeModuleConfig Config);
