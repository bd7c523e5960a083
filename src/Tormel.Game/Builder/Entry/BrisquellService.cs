using Tormel.Game.Base.Blockers;
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Base.Themes;
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Stage;

namespace Tormel.Game.Builder.Entry;

/// <summary>
/// The way into the builder and back. The puzzle stands still meanwhile, just as it was left.
/// </summary>
public sealed class BrisquellService : Singleton<BrisquellService>
{
    /// <summary>Seconds. Later the player is let in, whatever is still missing.</summary>
    const double LongestWait = 2;

    BrisquellGameFeatures? features;
    SavingBarrier? saving;
    Scope? scope;
    bool isLeaving;

    static Contexts contexts => Contexts.sharedInstance;

    /// <summary>Ends with this visit: whatever happens a little later belongs here.</summary>
    public Scope Scope => scope!;

    public bool IsOpen => features != null;

    public void Start()
    {
        EndLessonsOfThePuzzle();
        ModalService.Instance.CloseAllPopups();
        if (IsOpen)
        {
            LoadingScreenService.HideLoadingScreen(contexts);
            return;
        }
        scope = Host.Current.Scope.Child("builder");
        contexts.brisquell.isBrisquellGameActive = true;
        contexts.gameState.isPause = true;
        // A popup that closes with the way in lets the puzzle go on, a moment later.
        scope.EveryStep(static () => contexts.gameState.isPause = true);
        contexts.game.defaultUiBlockers.Add(this);
        Host.Current.Scene.ShowsModels = false;
        BoardOpeners.Begin(scope);

        features = new BrisquellGameFeatures(contexts);
        saving = new SavingBarrier();
        contexts.app.appSystemsViewBarrier.Value.Add(features);
        contexts.app.appSystemsAfterEventsBarrier.Value.Add(saving);
        contexts.app.appSystems.value.Commit();
        features.Initialize();
        saving.Initialize();

        if (!contexts.app.isBrisquellSeenByPlayer)
            Tracking.Instance.TrackUnlocked("bql_unlocked");
        contexts.app.isBrisquellSeenByPlayer = true;
        ShowBoard().FireAndForget();
    }

    /// <summary>The clouds part when there is something to be seen.</summary>
    async Task ShowBoard()
    {
        var latest = Host.Current.Clock.UnscaledTime + LongestWait;
        await scope!.Until(() => IsBoardSeen || Host.Current.Clock.UnscaledTime > latest);
        LoadingScreenService.HideLoadingScreen(contexts);
    }

    static bool IsBoardSeen =>
        contexts.brisquell.hasLoadedBoard
        && contexts
            .brisquell.GetGroup(
                BrisquellMatcher
                    .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
                    .NoneOf(BrisquellMatcher.Obscured, BrisquellMatcher.Destroyed)
            )
            .All(static thing =>
                !Host.Current.Interface.Sprites.IsComing(
                    contexts.brisquell.configMap.BoardObjectConfigs[thing.objectId.Value].Picture
                )
            );

    /// <summary>What the puzzle was just explaining has been understood, or doesn't matter now.</summary>
    static void EndLessonsOfThePuzzle()
    {
        var game = contexts.game;
        if (
            game.hasCompletedLevels
            && game.completedLevels.Value + 1 == Configs.Tormel.CameraZoomTutorialLevel
        )
            game.isCameraZoomTutorialSeen = true;
        if (game is { hasTutorialStep: true, tutorialStep.Value: > 0 })
            game.ReplaceTutorialStep(-1);
        if (game.hasTutorialSwipe)
            game.RemoveTutorialSwipe();
    }

    /// <summary>Saves and goes back to the pile. To be called behind the loading screen.</summary>
    public void Stop()
    {
        if (!IsOpen || isLeaving)
            return;
        isLeaving = true;
        contexts.brisquell.isBrisquellQuitting = true;
        Save();
        saving!.TearDown();
        features!.TearDown();
        scope!.End();
        HudButtons.Clear();
        Remove(features, contexts.app.appSystemsViewBarrier.Value);
        Remove(saving, contexts.app.appSystemsAfterEventsBarrier.Value);
        contexts.app.appSystems.value.Commit();
        foreach (var view in contexts.game.GetGroup(GameMatcher.LinkedBrisquellEntity))
            view.isDestroyed = true;
        foreach (var entity in contexts.brisquell.GetEntities())
            entity.isDestroyed = true;
        foreach (var entity in contexts.brisquellTutorial.GetEntities())
            entity.Destroy();
        if (contexts.input.hasBrisquellInputState)
            contexts.input.RemoveBrisquellInputState();
        Leave().FireAndForget();
    }

    /// <summary>Writes down everything that has changed, now.</summary>
    public void Save() => saving?.Execute();

    async Task Leave()
    {
        // By then the last things of the builder have ended.
        await Host.Current.Scope.NextStep();
        await Host.Current.Scope.NextStep();
        features = null;
        saving = null;
        isLeaving = false;
        Host.Current.Scene.ShowsModels = true;
        ThemesService.Instance.ShowSky();
        contexts.gameState.isPause = false;
        contexts.game.defaultUiBlockers.Remove(this);
        LoadingScreenService.HideLoadingScreen(contexts);
    }

    static void Remove(Feature systems, Feature barrier)
    {
        systems.DeactivateReactiveSystems();
        barrier.Remove(systems);
    }
}
