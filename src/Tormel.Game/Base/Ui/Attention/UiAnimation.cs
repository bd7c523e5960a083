namespace Tormel.Game.Base.Ui.Attention;

/// <summary>
/// Moves an element now and then, to draw the eye to it. It plays whenever the element is shown, until it is told to
/// stop, and always leaves the element as it was. Between its rounds it rests, so that a screen with it is calm and
/// needn't be drawn all the time.
/// </summary>
public abstract class UiAnimation : Behaviour
{
    const int Rounds = 3;

    bool isForceDisabled;
    LoopAnimation? loop;

    /// <summary>It was last asked to play, not to stop.</summary>
    public bool Active { get; private set; } = true;

    /// <summary>A button that is switched off calls nobody.</summary>
    bool CanBeUsed => Node is not UiButtonBase { IsEnabledInHierarchy: false };

    /// <summary>Seconds of rest after a few rounds.</summary>
    protected virtual float Pause => 10;

    /// <summary>Seconds in which it comes to rest when it is stopped while it can be seen.</summary>
    protected virtual float CalmTime => 0;

    /// <summary>One round; the pose at rest is what it moves around.</summary>
    protected abstract void Build(Timeline round, RestPose rest);

    public void Play() => Toggle(true);

    public void Stop() => Toggle(false);

    public void Toggle(bool active)
    {
        Active = active;
        if (active && Node.ActiveInHierarchy && !isForceDisabled && CanBeUsed)
            Begin();
        else
            End(CalmTime);
    }

    /// <summary>Counts from the next <see cref="Play"/> or <see cref="Stop"/> on.</summary>
    public void SetForceDisabled(bool isDisabled) => isForceDisabled = isDisabled;

    protected override void OnEnable() => Toggle(Active);

    protected override void OnDisable() => End(0);

    protected virtual void Begin() =>
        (loop ??= new(Host.Current.Scope, Node, BuildAll) { Unscaled = true }).Play();

    protected virtual void End(float seconds) => loop?.Stop(seconds);

    /// <summary>Turns about the axis towards the player.</summary>
    protected Tween Turn(float degrees, float seconds) =>
        Tweens.LocalRotate(Node, Rotations.FromEuler(new Vector3(0, 0, degrees)), seconds);

    void BuildAll(Timeline all, RestPose rest)
    {
        for (var i = 0; i < Rounds; i++)
            Build(all, rest);
        all.Wait(Pause);
    }
}
