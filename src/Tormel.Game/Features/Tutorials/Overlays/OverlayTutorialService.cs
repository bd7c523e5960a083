namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>Starts tutorials that lie over the game, one at a time.</summary>
public static class OverlayTutorialService
{
    static GameContext Game => Contexts.sharedInstance.game;

    public static int OverlayTutorialCount =>
        Game.GetGroup(
            GameMatcher.AllOf(GameMatcher.OverlayTutorial).NoneOf(GameMatcher.Destroyed)
        ).Count;

    public static bool HasActiveOverlayTutorial => OverlayTutorialCount > 0;

    /// <summary>
    /// Darkens the game but for what each step points at, in their order:
    /// <c>Start("DrillV2TutorialOverlay", (button, TakeDrill), (cell, UseDrill))</c>. Nothing happens while another
    /// tutorial is open.
    /// </summary>
    public static void Start(
        string overlay,
        params (TutorialTarget Target, Action OnComplete)[] steps
    ) =>
        Start(
            new TutorialData(
                overlay,
                [
                    .. steps.Select(
                        (step, i) => new TutorialStepData(i, step.Target, step.OnComplete)
                    ),
                ]
            )
        );

    public static void Start(TutorialData tutorial) =>
        Game.CreateEntity().AddCreateOverlayTutorial(tutorial);

    public static void ChangeCameraLockStatus(bool locked) =>
        Game.isOverlayTutorialCameraLocked = locked;

    public static void ChangeBlockInteractionLockStatus(bool locked) =>
        Game.isOverlayTutorialBlockInteractionLocked = locked;
}
