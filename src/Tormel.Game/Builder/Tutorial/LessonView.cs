using Tormel.Game.Base.Ui.Fingers;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>A few words and a finger that shows where. The player does it, and the next lesson comes.</summary>
public abstract class LessonView : UiView
{
    readonly TappingFinger finger = new();
    SpeechBubble bubble = null!;
    bool isOver;

    protected abstract string Text { get; }

    /// <summary>How long the finger stays down.</summary>
    protected virtual float HoldSeconds => 0;

    /// <summary>The words point there, too.</summary>
    protected virtual bool PointsAtTarget => true;

    /// <summary>Where the finger points, on the screen; null for nowhere now.</summary>
    protected abstract Rect? Target { get; }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        bubble = new SpeechBubble(Text) { HasTail = PointsAtTarget };
        Root.Put(bubble, finger);
        finger.Tap(Timeline.In(Scope).Loop(), press => press.Wait(HoldSeconds));
        // It only fades in: it stands where its target is, and nothing else may move it.
        bubble.Alpha = 0;
        Timeline.In(Scope).Then(Tweens.Alpha(bubble, 1, 0.25f));
        Follow();
    }

    protected override void OnUpdate()
    {
        if (IsLinked)
            Follow();
    }

    void Follow()
    {
        finger.Active = Target != null;
        if (Target is not { } target)
            return;
        finger.Position = new(target.Center + new Vector2(0, -10), 0);
        bubble.StandBeside(Clear(target));
    }

    /// <summary>What the words must not cover.</summary>
    protected virtual Rect Clear(Rect target) => target;

    /// <summary>The place of a thing on the board.</summary>
    protected Rect PlaceOf(BrisquellEntity thing)
    {
        var builder = Contexts.brisquell;
        var cell = BoardCamera.PixelsPerCell(builder);
        var middle = BoardCamera.WorldToScreen(builder, thing.brisquellPosition3.Value);
        return new(middle.X - cell / 2, middle.Y - cell / 2, cell, cell);
    }

    protected void End()
    {
        if (isOver)
            return;
        isOver = true;
        Contexts.brisquellTutorial.CreateEntity().isRequestStateChange = true;
        this.BuilderEntity().isDestroyed = true;
    }
}
