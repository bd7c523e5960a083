/*
 * Turns the tutorial swipe into something visible: points start a looping tap of the finger, an
 * empty array opens TutorialMoveView as an entity of its own. The tap loop and the late update
 * share `place`, a world position that is projected to the screen each time. The finger fades
 * through SetVisible, while the drawing is opened and destroyed separately.
 */
using Tormel.Game.Base.Ui.Fingers;

namespace Tormel.Game.Features.Tutorials.FirstLevels;

/// <summary>The hand over the pile: it taps a block over and over, or makes room for the drawing that shows turning.</summary>
[ViewAsset("Tutorial")]
public sealed class TutorialView
    : UiView,
        IAnyTutorialSwipeListener,
        IAnyTutorialSwipeRemovedListener,
        IAnyLevelCompleteListener
{
    const float FadeSeconds = 0.15f;
    const float PointsASecond = 2;

    readonly TappingFinger finger = new();
    Vector3 place;
    Timeline? taps;
    Timeline? fade;
    GameEntity? turning;
    bool isVisible;

    protected override void Make()
    {
        Root.CatchesPointer = false;
        Root.Alpha = 0;
        Root.Put(finger);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyTutorialSwipeListener>(this);
        Scope.Listen<IAnyTutorialSwipeRemovedListener>(this);
        Scope.Listen<IAnyLevelCompleteListener>(this);
        // The drawing is a separate entity and has to be taken down when this view ends.
        Scope.OnEnd(HideTurning);
    }

    public void OnAnyTutorialSwipe(GameEntity entity, Vector3[] points)
    {
        if (points.Length == 0)
            ShowTurning();
        else
            ShowTaps(points);
    }

    public void OnAnyTutorialSwipeRemoved(GameEntity entity)
    {
        // During the turning step the swipe also goes while a block is touched or a popup is open,
        // and the drawing stays through that. Tap and Turned are not above 0, so both hide it.
        if (Contexts.game is { hasTutorialStep: true, tutorialStep.Value: > 0 })
            return;
        HideTurning();
        SetVisible(false);
    }

    public void OnAnyLevelComplete(GameEntity entity) => HideTurning();

    /// <summary>The pile moves a little all the time, and the finger with it.</summary>
    protected override void OnLateUpdate()
    {
        if (isVisible && Host.Current.Scene.MainCamera is { } camera)
            finger.Position = camera.WorldToScreen(place) with { Z = 0 };
    }

    void ShowTaps(Vector3[] points)
    {
        // Comes before the new loop is stored: the end of a hiding fade stops whatever `taps`
        // holds at that moment, which must still be the old loop.
        SetVisible(true);
        taps?.Stop();
        place = points[0];
        finger.Alpha = 0;
        taps = Timeline.In(Scope).Loop();
        finger.Tap(taps, way => AddWay(way, points));
    }

    /// <summary>A single point is a tap, several are a drag from one to the next.</summary>
    void AddWay(Timeline timeline, Vector3[] points)
    {
        if (points.Length < 2)
            return;
        // Three points take 3 / 2 = 1.5 seconds, while `at` runs from 0 to 2.
        timeline
            .Then(
                Tweens
                    .Float(0, points.Length - 1, points.Length / PointsASecond, at =>
                        place = At(points, at)
                    )
                    .By(Ease.InOutSine)
            )
            .Wait(0.1f);
    }

    static Vector3 At(Vector3[] points, float at)
    {
        // The cap keeps `from + 1` inside the array: with three points, `at` 2 gives `from` 1 and
        // weight 1, the last point. It needs two points or more, which AddWay checks.
        var from = Math.Min((int)at, points.Length - 2);
        return Vector3.Lerp(points[from], points[from + 1], at - from);
    }

    void ShowTurning()
    {
        // Repeated empty swipes keep the open drawing instead of stacking another.
        if (turning is { isEnabled: true })
            return;
        turning = Contexts.game.Show<TutorialMoveView>();
        turning.isCleanUpWithLevel = true;
    }

    void HideTurning()
    {
        if (turning is { isEnabled: true })
        {
            turning.isCleanUpWithLevel = false;
            turning.isDestroyed = true;
        }
        turning = null;
    }

    void SetVisible(bool visible)
    {
        if (isVisible == visible)
            return;
        isVisible = visible;
        fade?.Stop(complete: true);
        fade = Timeline.In(Scope).Then(Tweens.Alpha(Root, visible ? 1 : 0, FadeSeconds));
        // The finger goes on tapping until it has faded out.
        if (!visible)
            fade.OnComplete(() => taps?.Stop());
    }
}
