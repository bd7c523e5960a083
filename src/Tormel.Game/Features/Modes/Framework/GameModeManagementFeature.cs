using Tormel.Game.Base.Systems;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.Modes.Framework.Ending;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Features.Modes.Framework.Levels;
using Tormel.Game.Features.Modes.Framework.Visuals;
using Tormel.Game.Features.Modes.Tutorials;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>
/// Begins and ends the modes, and offers them along the way. A mode is put together in `game-modes-global.json` from the
/// modules below; what is peculiar to it is a <see cref="GameMode"/> in its own feature.
/// </summary>
sealed class GameModeManagementFeature : Feature
{
    public GameModeManagementFeature(Contexts contexts)
    {
        LevelService.FindMode = static () => GameModeManagementService.Running;
        Add(
            new ContextFeature(
                new GameModeEventSystems(contexts),
                new GameModeCleanupSystems(contexts)
            )
        );
        Add(new GameModesSystem(contexts));
        Add(new GameModeLevelModuleFeature(contexts));
        Add(new GameModeEndingFeature(contexts));
        Add(new GameModeForceSkinModuleFeature(contexts));
        Add(new GenerateGameModeUiSystem(contexts));
        Add(new GameModeIncomeFeature(contexts));
        Add(new GameModeTutorialFeature(contexts));
        TapRules.Add(20, block =>
            !contexts.gameMode.hasGameModeEnd
            && GameModeManagementService.Running is { } mode
            && mode.TakeTap(block)
        );
        Add(contexts.gameMode.On(GameModeMatcher.ActiveMode.Added(), _ => TellStart(contexts)));
        Add(
            contexts.game.On(GameMatcher.AllFadeInComplete.Added(), static _ =>
                GameModeManagementService.Running?.Explain().FireAndForget()
            )
        );
    }

    /// <summary>All modules have done their part by now.</summary>
    static void TellStart(Contexts contexts)
    {
        if (contexts.gameMode.hasGameModeEnd)
            return;
        GameModeManagementService.Running?.OnLevelStart();
        LevelGameModeModuleService.LoadMoves();
    }
}
