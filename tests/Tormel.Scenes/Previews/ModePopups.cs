using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.Modes.ColoredBlocks;
using Tormel.Game.Features.Modes.Framework.Ending;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Features.Modes.LetterBlocks;
using Tormel.Game.Features.Modes.MatchBlocks;
using Tormel.Game.Features.Modes.Offers;
using Tormel.Game.Features.Modes.Pairs;
using Tormel.Game.Features.Modes.Race;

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
            new("modes/won", host => Open(host).Open<GameModeLevelCompletePopup>(), 3.5),
            new("modes/leave", host => Open(host).Open<GameModeQuitWarningPopup>()),
            new("modes/buttons", host =>
                Open(host).Show<GameModeOperationsUiView>().isOperationUiRestartButtonActive = true
            ),
            .. modes.Select(static mode => new Preview(
                "modes/offer-" + mode.ToLowerInvariant(),
                host => Offer(host, mode)
            )),
            new("modes/lost-letters", Lose<LetterBlocksLevelFailPopup>, 4),
            new("modes/lost-pairs", Lose<PairModeLevelFailPopup>, 4),
            new("modes/lost-moves", Lose<MatchBlockMovesLevelFailPopup>, 4),
            new("modes/lost-row", Lose<MatchBlockReviveLevelFailPopup>, 4),
            new("modes/race-time", Lose<PvpModeTimeOutPopup>, 4),
            new("modes/race-search", Lose<PvpMatchMakingPopup>, 1.2),
            new("modes/race-end", Lose<PvpModeLevelEndPopup>, 4),
            new("modes/lost-colours", Lose<ColoredModeLevelFailPopup>, 4),
        ];

    static void Offer(Host host, string mode) =>
        new UiStage(host)
            .Contexts.game.Open<GameModeOfferPopup>()
            .AddGameModeOfferPopup(Configs.GameModesGlobal.Get(mode), false);

    static void Lose<T>(Host host)
        where T : ModalStageView, new()
    {
        var game = Open(host);
        var colors = Configs.ColorMode.ColorModeLevelDataList[0];
        game.ReplaceCurrentColorModeLevelData(colors, 0);
        game.Open<T>();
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
