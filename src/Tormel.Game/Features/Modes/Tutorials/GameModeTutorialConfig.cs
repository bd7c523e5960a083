using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Tutorials;

/// <summary>A mode's tutorials, the most urgent first.</summary>
public sealed record GameModeTutorialConfig(IReadOnlyList<GameModeTutorialData> GameModeTutorials)
    : IGameModeModuleConfig
{
    public void Init(Contexts contexts) => contexts.gameMode.ReplaceGameModeTutorialConfig(this);

    public void OnModeExit(Contexts contexts)
    {
        if (contexts.gameMode.hasGameModeTutorialConfig)
            contexts.gameMode.RemoveGameModeTutorialConfig();
    }
}
