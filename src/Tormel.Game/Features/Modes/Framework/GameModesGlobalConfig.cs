namespace Tormel.Game.Features.Modes.Framework;

/// <summary>All modes beside the main track.</summary>
[Config("GameModesGlobal")]
public interface IGameModesGlobalConfig
{
    IReadOnlyList<GameModeConfig> GameModes { get; }

    /// <summary>A mode by its id.</summary>
    GameModeConfig Get(string modeId) => GameModes.First(mode => mode.ModeId == modeId);
}
