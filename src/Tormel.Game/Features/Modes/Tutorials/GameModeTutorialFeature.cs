using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Levels;
using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Game.Features.Modes.Tutorials;

/// <summary>Explains a mode the first time that the player comes to a certain level of it.</summary>
sealed class GameModeTutorialFeature : Feature
{
    readonly GameContext game;
    readonly GameModeContext mode;

    public GameModeTutorialFeature(Contexts contexts)
    {
        (game, mode) = (contexts.game, contexts.gameMode);
        Add(game.On(GameMatcher.AllFadeInComplete.Added(), Open));
        Add(mode.On(GameModeMatcher.GameModeTutorialConfig.Added(), Choose));
        Add(game.On(GameMatcher.OverlayTutorialActive.Removed(), Finish));
    }

    /// <summary>After a lost level the same one is still due.</summary>
    void Choose(List<GameModeEntity> entities)
    {
        if (mode.hasActiveGameModeTutorial || !mode.hasGameModeCurrentLevel)
            return;
        var level = LevelGameModeModuleService.CurrentLevel;
        var due = mode.gameModeTutorialConfig.Value.GameModeTutorials.FirstOrDefault(tutorial =>
            tutorial.TriggerByLevelIndex && tutorial.LevelIndex == level && !Seen(tutorial).Value
        );
        if (due == null)
            return;
        mode.ReplaceActiveGameModeTutorial(due);
        Lock(due.DisableCameraRotation, due.DisableBlockInteraction);
        GameModeManagementService.Scope.OnEnd(End);
    }

    void Open(List<GameEntity> entities)
    {
        if (!mode.hasActiveGameModeTutorial || game.isOverlayTutorialActive)
            return;
        var overlay = mode.activeGameModeTutorial.Value.ScreenViewResourceName;
        game.CreateGameCanvasView(overlay).isCleanUpWithLevel = true;
    }

    void Finish(List<GameEntity> entities)
    {
        if (!mode.hasActiveGameModeTutorial || game.isLevelFailed)
            return;
        Seen(mode.activeGameModeTutorial.Value).Value = true;
        End();
    }

    void End()
    {
        if (!mode.hasActiveGameModeTutorial)
            return;
        mode.RemoveActiveGameModeTutorial();
        Lock(camera: false, blocks: false);
    }

    static void Lock(bool camera, bool blocks)
    {
        OverlayTutorialService.ChangeCameraLockStatus(camera);
        OverlayTutorialService.ChangeBlockInteractionLockStatus(blocks);
    }

    /// <summary>Each mode that uses a tutorial shows it once.</summary>
    Saved<bool> Seen(GameModeTutorialData tutorial) =>
        new(
            $"{mode.activeMode.Value}_{tutorial.ScreenViewResourceName}_TUTORIAL_SEEN".ToUpperInvariant(),
            false
        );
}
