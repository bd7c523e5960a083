/*
 * Teaches zooming with a looping hint on one level of the main track. Changes of level, progress,
 * popups or the seen flag all lead to UpdateVisible, which judges the whole state anew and
 * restarts or stops the loop. CameraZoomTutorialSystem sets that flag once the player has zoomed
 * in, and this ends the hint. While the loop runs, each change of picture also matches the text to
 * mouse or keys.
 */
using Tormel.Game.Blocks.Taps;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Blocks.Camera;

/// <summary>Shows a turning wheel on the level that teaches zooming, until the player has come closer once.</summary>
[ViewAsset("Tormel CameraZoomTutorial")]
public sealed class CameraZoomTutorialView
    : UiView,
        IAnyStartLevelListener,
        IAnyCompletedLevelsListener,
        IAnyCameraZoomTutorialSeenListener,
        IAnyLevelTypeListener,
        IAnyModalStackListener
{
    static readonly Vector3 punch = new(0.2f);

    readonly UiIcon pinchIn = new("wheel-down", 96);
    readonly UiIcon pinchOut = new("wheel-up", 96);
    readonly Element pictures = new("wheel") { SizeDelta = new(96) };
    readonly UiLabel copy = Copy("");
    Element hint = null!;
    Timeline? motion;

    protected override void Make()
    {
        pictures.Put(pinchIn, pinchOut);
        hint = new Panel(Row(pictures, copy)) { Padding = new(36, 16, 48, 16) };
        // The hint lies over the level, so it must let drags and taps through. It stays unseen
        // until the first UpdateVisible.
        Root.CatchesPointer = false;
        Root.Alpha = 0;
        Root.Put(hint.At(new(0.5f, 1), y: -1566));
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyStartLevelListener>(this);
        Scope.Listen<IAnyCompletedLevelsListener>(this);
        Scope.Listen<IAnyCameraZoomTutorialSeenListener>(this);
        Scope.Listen<IAnyLevelTypeListener>(this);
        Scope.Listen<IAnyModalStackListener>(this);
    }

    public void OnAnyStartLevel(GameEntity entity, int value) => UpdateVisible();

    public void OnAnyCompletedLevels(GameEntity entity, int value) => UpdateVisible();

    public void OnAnyCameraZoomTutorialSeen(GameEntity entity) => UpdateVisible();

    public void OnAnyLevelType(GameEntity entity, string value) => UpdateVisible();

    public void OnAnyModalStack(AppEntity entity, ModalCategory category, List<GameEntity> value) =>
        UpdateVisible();

    void UpdateVisible()
    {
        var game = Contexts.game;
        // Completed levels plus one is the level being played: with the tutorial set to level 5,
        // the hint needs exactly 4 completed.
        var isVisible =
            !game.isCameraZoomTutorialSeen
            && !ModalService.Instance.HasAnyModalUi
            && LevelService.IsMainTrack
            && game.completedLevels.Value + 1 == Configs.Tormel.CameraZoomTutorialLevel;
        // The old loop has to end first, or two would swap the pictures against each other.
        motion?.Stop();
        Suit();
        Root.Alpha = isVisible ? 1 : 0;
        if (isVisible)
            motion = Timeline
                .In(Scope)
                .Then(() => Show(pinchIn, pinchOut))
                .With(Tweens.PunchScale(hint, -punch, 0.5f, 0))
                .Wait(1)
                .Then(() => Show(pinchOut, pinchIn))
                .Then(Tweens.PunchScale(hint, punch, 0.5f, 0))
                .Wait(1)
                .Loop();
    }

    void Show(UiIcon picture, UiIcon other)
    {
        (picture.Active, other.Active) = (true, false);
        // No listener tells of a change between mouse and keys, so it is noticed here, at the next
        // swap of pictures.
        Suit();
    }

    /// <summary>Players change between mouse and keys in the middle of a level.</summary>
    void Suit()
    {
        // Keys have no wheel to show, so only their text remains.
        pictures.Active = !BlockAim.ByKeys;
        copy.LocalizeTextKey = BlockAim.ByKeys
            ? Localization.KeyZoomHintKeys
            : Localization.KeyZoomHintCopy;
    }
}
