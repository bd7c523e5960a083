/*
 * Runs when blocks, touches, camera input, popups or the level change, and works from the game's
 * current state, not from the entities it is handed. On a lesson level it keeps a hand view alive,
 * settles the step and publishes a tutorial swipe, which TutorialView listens to. One point in the
 * swipe means a tap there, and an empty array means turning. Removing the swipe takes the tap
 * away.
 */
namespace Tormel.Game.Features.Tutorials.FirstLevels;

/// <summary>Decides what the hand shows: a block to tap, a pile to turn, or nothing.</summary>
sealed class TutorialSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.ModalCategory.AddedOrRemoved(),
        GameMatcher.LevelComplete.AddedOrRemoved(),
        GameMatcher.CameraInput.AddedOrRemoved(),
        GameMatcher.CurrentLevel.AddedOrRemoved(),
        GameMatcher.Move.AddedOrRemoved(),
        GameMatcher.FadingIn.AddedOrRemoved(),
        GameMatcher.TouchedBlock.AddedOrRemoved()
    )
{
    const int LinkedBlocksLevel = 10;

    readonly GameContext game = contexts.game;
    readonly NextBlock next = new(contexts);
    GameEntity? hand;
    float turnedBy;
    Vector2? lastDrag;

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!game.hasCurrentLevel)
            return;
        if (!IsLesson)
        {
            End();
            return;
        }
        // Also matches null, so the first lesson and one whose hand is gone both get a new view.
        if (hand is not { isEnabled: true, isDestroyed: false })
            hand = game.Show<TutorialView>();
        // Elsewhere an existing step is kept, or a finished turning lesson would go back from
        // Turned to Turn on the next run.
        if (IsLinkedBlocksLevel)
            game.ReplaceTutorialStep(Lessons.Tap);
        else if (!game.hasTutorialStep)
            game.SetTutorialStep(IsTurningLevel ? Lessons.Turn : Lessons.Tap);
        // Continues below when the player can't act, when no block can be pointed at, or when the
        // step is Turned.
        if (IsWaitingForPlayer && Show(game.tutorialStep.Value))
            return;
        lastDrag = null;
        if (game.hasTutorialSwipe)
            game.RemoveTutorialSwipe();
    }

    bool IsLesson =>
        LevelService.IsMainTrack
        && !(game.hasActiveLevelCategory && game.activeLevelCategory.Value != 0)
        && (
            IsTurningLevel
            || IsLinkedBlocksLevel
            || Configs.Tormel.TutorialLevels.Contains(game.currentLevel.Value)
        );

    bool IsTurningLevel => game.currentLevel.Value == Configs.Tormel.CameraTutorialLevel;

    bool IsLinkedBlocksLevel =>
        Configs.Tormel.LinkedBlocksEnabled && game.currentLevel.Value == LinkedBlocksLevel;

    bool IsWaitingForPlayer =>
        game
            is {
                isLevelFailed: false,
                isLevelComplete: false,
                isAllFadeInComplete: true,
                touchedBlockEntity: null
            }
        && next.HasBlocks
        && !ModalService.Instance.HasAnyModalUi;

    /// <summary>False when there is nothing to show.</summary>
    bool Show(int lesson)
    {
        switch (lesson)
        {
            case Lessons.Turn:
                ShowTurning();
                return true;
            case Lessons.Tap when next.Find() is { } point:
                game.ReplaceTutorialSwipe([point]);
                return true;
            default:
                return false;
        }
    }

    /// <summary>The drawing stays until the drags add up; the way between two drags doesn't count.</summary>
    void ShowTurning()
    {
        if (!game.hasCameraInput)
        {
            lastDrag = null;
            if (!game.hasTutorialSwipe)
                game.SetTutorialSwipe([]);
            return;
        }
        var point = game.cameraInput.Value;
        // The first point of a drag only sets the start: points at x 0, 30 and 50 add nothing, 30
        // and 20. Path length counts, so dragging to and fro adds up too.
        if (lastDrag is { } last)
            turnedBy += Vector2.Distance(last, point);
        lastDrag = point;
        if (turnedBy <= Configs.Tormel.CameraTutorialMinDistance)
            return;
        // The empty swipe leaves the drawing up for now. The next run has no lesson for Turned and
        // removes the swipe, and the view then hides the drawing.
        game.ReplaceTutorialStep(Lessons.Turned);
        game.ReplaceTutorialSwipe([]);
    }

    void End()
    {
        // The step goes before the swipe, so that no turning step is left to keep the drawing up
        // when the view hears of the removal.
        if (game.hasTutorialStep)
            game.RemoveTutorialStep();
        if (game.hasTutorialSwipe)
            game.RemoveTutorialSwipe();
        if (hand is { isEnabled: true })
            hand.isDestroyed = true;
        hand = null;
    }
}
