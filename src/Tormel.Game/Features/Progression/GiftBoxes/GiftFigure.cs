namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>
/// A wrapped box on the edge of its popup. It turns slowly, jumps when it is pressed, shakes while it is unwrapped and bursts
/// open.
/// </summary>
sealed class GiftFigure : StandingFigure, IPointerClick
{
    /// <summary>The lid flies higher than the figure is.</summary>
    const float Room = 1.7f;
    const float SeenCells = 1.8f;
    const float BounceDuration = 0.4f;
    const float SqueezeDuration = 0.35f;
    const float BurstDuration = 0.5f;

    readonly Scope scope = Host.Current.Scope.Child("gift");
    readonly Node box;
    readonly Node lid;
    readonly Spinning turning = new() { Speed = new(0, 20, 0) };
    Timeline? shaking;
    Timeline? jump;

    public event Action? Pressed;

    public GiftFigure(float size = 760)
        : base("", size)
    {
        CatchesPointer = true;
        var view = new SceneView { SizeDelta = new(size * Room) };
        view.LookAt(new(0, 0.37f, 0), SeenCells * Room, side: -35.5f, above: 28.6f);
        box = view.Scene.Create("gift");
        box.LocalPosition = new(0, 0.44f, 0);
        box.Add(turning);
        view.Put("gift-box", parent: box);
        view.Put("gift-inside", parent: box);
        lid = view.Put("gift-lid", parent: box).Node;
        Toy.Put(view.At(new(0.5f)));
    }

    public void OnPointerClick(PointerEvent pointer) => Pressed?.Invoke();

    /// <summary>The lid jumps ahead of the box.</summary>
    /// <param name="power">In cells.</param>
    public void Bounce(float power)
    {
        jump?.Stop(complete: true);
        jump = Begin()
            .At(0, Tweens.PunchPosition(lid, new(0, power * 1.6f, 0), BounceDuration, 2, 0))
            .At(0.04f, Tweens.PunchPosition(box, new(0, power, 0), BounceDuration, 2, 0));
    }

    /// <summary>Something wants to get out, more with every call.</summary>
    public void Shake(float degrees)
    {
        turning.Enabled = false;
        shaking?.Stop(complete: true);
        shaking = Begin()
            .Then(Tweens.ShakeRotation(box, 6, new(degrees), vibrato: 90, fade: false));
    }

    public void Open()
    {
        turning.Enabled = false;
        shaking?.Stop(complete: true);
        jump?.Stop(complete: true);
        Sounds.Play(Sound.GiftOpen);
        var open = Begin();
        open.Then(
            Tweens.Scale(box, new Vector3(1.12f, 0.72f, 1.12f), SqueezeDuration).By(Ease.OutCubic)
        );
        open.Then(Tweens.Scale(box, 1, BurstDuration).By(Ease.OutElastic));
        open.At(SqueezeDuration, Tweens.LocalMove(lid, new(0, 1.1f, 0), 0.3f).By(Ease.OutCubic));
        open.At(SqueezeDuration, Tweens.LocalRotate(lid, Rotations.FromEuler(20, 60, 35), 0.3f));
        open.At(SqueezeDuration + 0.15f, Tweens.Scale(lid, 0, 0.25f).By(Ease.InQuad));
    }

    Timeline Begin()
    {
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        return timeline;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
