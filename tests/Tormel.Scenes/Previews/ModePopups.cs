using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Modes.ColoredBlocks;
using Tormel.Game.Modes.Framework.Ending;
using Tormel.Game.Modes.Framework.Interface;
using Tormel.Game.Modes.LetterBlocks;
using Tormel.Game.Modes.MatchBlocks;
using Tormel.Game.Modes.Offers;
using Tormel.Game.Modes.Pairs;
using Tormel.Game.Modes.Race;
using Tormel.Game.Ui.Views;

namespace Tormel.Scenes.Previews;

/// <summary>What all modes share.</summary>
static class ModePopups
{
    static readonly string[] modes =
    [
        "LetterBlocks",
        "ColoredBlocks",
        "PairMode",
        "MatchBlocks",
        "Contagious",
        "PvpMode",
    ];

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
            .. modes.Select(static mode => new Preview(
                "modes/offer-" + mode.ToLowerInvariant(),
                host => Offer(host, mode)
            )),
            new(
                "modes/lost-letters",
                static host => Lose(host, LetterBlocksLevelFailPopup.Asset),
                4
            ),
            new("modes/lost-pairs", static host => Lose(host, PairModeLevelFailPopup.Asset), 4),
            new(
                "modes/lost-moves",
                static host => Lose(host, MatchBlockMovesLevelFailPopup.Asset),
                4
            ),
            new(
                "modes/lost-row",
                static host => Lose(host, MatchBlockReviveLevelFailPopup.Asset),
                4
            ),
            new("modes/race-time", static host => Lose(host, PvpModeTimeOutPopup.Asset), 4),
            new("modes/race-search", static host => Lose(host, PvpMatchMakingPopup.Asset), 1.2),
            new("modes/race-end", static host => Lose(host, PvpModeLevelEndPopup.Asset), 4),
            new(
                "modes/lost-colours",
                static host => Lose(host, ColoredModeLevelFailPopup.Asset),
                4
            ),
        ];

    static void Offer(Host host, string mode) =>
        new UiStage(host)
            .Contexts.game.CreateGamePopup(GameModeOfferPopup.Asset)
            .AddGameModeOfferPopup(Configs.GameModesGlobal.Get(mode), false);

    static void Lose(Host host, string popup)
    {
        var game = Open(host);
        var colors = Configs.ColorMode.ColorModeLevelDataList[0];
        game.ReplaceCurrentColorModeLevelData(colors, 0);
        game.CreateGamePopup(popup);
    }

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
