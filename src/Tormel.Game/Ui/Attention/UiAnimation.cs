namespace Tormel.Game.Ui.Attention;

/// <summary>
/// Moves an element again and again, to draw the eye to it. It plays while the element is shown, from when it is asked to.
/// </summary>
public abstract class UiAnimation : Behaviour
{
    bool isForceDisabled;
    LoopAnimation? loop;

    protected Element Element => (Element)Node;

    /// <summary>It was last asked to play, not to stop.</summary>
    public bool Active { get; private set; } = true;

    public void Play() => Toggle(true);

    public void Stop() => Toggle(false);

    public void Toggle(bool active)
    {
        Active = active;
        if (active && Element.ActiveInHierarchy && !isForceDisabled)
            Begin();
        else
            End();
    }

    /// <summary>Counts from the next <see cref="Play"/> or <see cref="Stop"/> on.</summary>
    public void SetForceDisabled(bool isDisabled) => isForceDisabled = isDisabled;

    /// <summary>One round.</summary>
    protected abstract void Build(Timeline round);

    /// <summary>Puts back what isn't the place, turn or size of the element.</summary>
    protected virtual void Rest() { }

    protected override void OnEnable() => Toggle(Active);

    protected override void OnDisable() => End();

    void Begin()
    {
        loop ??= new(Host.Current.Scope, Element, (round, _) => Build(round)) { Unscaled = true };
        loop.Play();
    }

    void End()
    {
        if (loop is not { IsPlaying: true })
            return;
        loop.Stop();
        Rest();
    }
}
