using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Modes.Framework;
using Tormel.Game.Modes.Framework.Ending;
using Tormel.Game.Modes.Framework.Interface;
using Tormel.Game.Ui.Views;

namespace Tormel.Scenes.Previews;

/// <summary>What all modes share.</summary>
static class ModePopups
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new(
                "modes/won",
                host => Open(host).CreateGamePopup(GameModeLevelCompletePopup.Asset),
                3.5
            ),
            new("modes/leave", host => Open(host).CreateGamePopup(GameModeQuitWarningPopup.Asset)),
            new("modes/buttons", host =>
                Open(host)
                    .CreateGameCanvasView(GameModeOperationsUiView.Asset)
                    .isOperationUiRestartButtonActive = true
            ),
        ];

    /// <summary>The player is in pair mode.</summary>
    static GameContext Open(Host host)
    {
        RandomService.CreateRandomServices(4);
        var contexts = new UiStage(host).Contexts;
        var mode = Configs.GameModesGlobal.Get("PairMode");
        contexts.gameMode.SetActiveMode(mode.ModeId);
        contexts.gameMode.SetGameModeConfig(mode);
        contexts.gameMode.SetTotalGameModeIncome(50);
        foreach (var module in mode.Modules)
            module.Config.Init(contexts);
        return contexts.game;
    }
}
