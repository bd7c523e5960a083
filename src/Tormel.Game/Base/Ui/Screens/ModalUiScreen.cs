namespace Tormel.Game.Base.Ui.Screens;

/// <summary>
/// Slides in from the right, leaves to the right when it closes, and makes room to the left when another one comes.
/// </summary>
public abstract class ModalUiScreen : ModalStageView
{
    Timeline? drag;

    /// <summary>How many widths it stands to the right of its place.</summary>
    public float Shift
    {
        get => Root.AnchorMin.X;
        private set
        {
            Root.AnchorMin = new(value, 0);
            Root.AnchorMax = new(value + 1, 1);
            // The window is wider than a screen: it fades where it would stand beside the column.
            Root.Alpha = 2 - 2 * MathF.Abs(value);
        }
    }

    protected override void Make() => Shift = 1;

    protected override void MoveIn(Timeline motion, bool isResuming) => Slide(motion, 0);

    protected override void MoveOut(Timeline motion, bool isSuspending) =>
        Slide(motion, isSuspending ? -1 : 1);

    void Slide(Timeline motion, float to)
    {
        drag = null;
        motion.Then(
            Tweens
                .Float(() => Shift, to, Configs.Theme.ScreenAnimationDuration, x => Shift = x)
                .By(Ease.OutCubic)
        );
    }

    /// <summary>Follows the finger.</summary>
    /// <param name="share">0 = where it stood when the drag began, 1 = where it goes.</param>
    public void Drag(float share)
    {
        // It may have been closed meanwhile.
        if (LinkedEntity is not { hasModalState: true, modalState.Value: var state })
            return;
        if (state == ModalState.Hide)
            return;
        drag ??= BeginDrag(state == ModalState.Suspend ? 0 : 1);
        drag.Goto(Math.Min(share, 1), hold: true);
    }

    Timeline BeginDrag(float to)
    {
        BackButton?.RemoveAllClickListeners();
        RemoveListeners();
        var motion = Begin();
        motion.Then(Tweens.Float(() => Shift, to, 1, x => Shift = x).By(Ease.Linear));
        return motion;
    }
}
