/*
 * Holds a small button and a card, of which one is active at a time, and follows a node of the
 * scene. The card's Active flag is the state itself; presses, the back key and outside code change
 * it through IsExpanded, which swaps the two, keeps the back key's list in step and raises Turned.
 */
using Tormel.Game.Ui.Labels;

namespace Tormel.Game.Ui.Panels;

/// <summary>
/// A small button that goes along with a thing in the scene. Pressed, it unfolds into a card; a press beside that or the
/// back key folds it up again.
/// </summary>
public sealed class SceneSign : Element
{
    const float UnfoldTime = 0.2f;
    const float Margin = 24;

    readonly UiButtonBase small;
    readonly Element card;
    Timeline? motion;

    /// <summary>It was unfolded or folded up.</summary>
    public event Action<bool>? Turned;

    public SceneSign(Node target, Vector3 above, UiButtonBase small, Element card)
        : base("sign")
    {
        this.small = small;
        this.card = card;
        this.Put(small, card.Shown(false));
        small.AddClickListener(_ => IsExpanded = true);
        Add(new FollowingNode(target, above) { Margin = Margin });
        Add(new FoldingUp(this));
    }

    public bool IsExpanded
    {
        get => card.Active;
        set
        {
            // Without this, setting the same value twice would add FoldUp to the back key again
            // and raise Turned for no change.
            if (value == card.Active)
                return;
            card.Active = value;
            small.Active = !value;
            // Measure answers for whichever child is active, so the size must be asked for anew.
            ContentChanged();
            var backKey = Contexts.sharedInstance.app.goBackActions.Value;
            if (value)
                backKey.Add(FoldUp);
            else
                backKey.Remove(FoldUp);
            Unfold(value ? card : small);
            Turned?.Invoke(value);
        }
    }

    protected override Vector2 Measure(float width) => (IsExpanded ? card : small).Needs();

    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Destroyed()
    {
        // Folding up takes FoldUp off the shared back key list. It also starts a motion, so the
        // stop comes after it.
        IsExpanded = false;
        motion?.Stop();
        base.Destroyed();
    }

    void FoldUp() => IsExpanded = false;

    void Unfold(Element shown)
    {
        // The earlier motion may still run on the other child. The new one grows from 0.8 to 1 and
        // overshoots a little on the way.
        motion?.Stop();
        shown.LocalScale = new(0.8f);
        motion = Timeline.In(Host.Current.Scope);
        motion.Unscaled = true;
        motion.Then(Tweens.Scale(shown, 1, UnfoldTime).By(Ease.OutBack));
    }

    sealed class FoldingUp(SceneSign sign) : Behaviour
    {
        protected override void OnUpdate()
        {
            var pointer = Host.Current.Pointer;
            // While unfolded the sign measures as its card, so presses on the card do not fold it.
            if (sign.IsExpanded && pointer.Down && !sign.ScreenRect.Contains(pointer.Position))
                sign.FoldUp();
        }
    }
}
