namespace Tormel.Game.Modes.Framework;

/// <summary>A part that several modes are made of, with its settings for one mode.</summary>
public interface IGameModeModuleConfig;
