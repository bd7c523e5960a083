namespace Tormel.Game.Ui.Attention;

/// <summary>
/// Moves an element again and again, to draw the eye to it. It plays while the element is shown, from when it is asked to.
/// </summary>
public abstract class UiAnimation : Behaviour
{
    bool isForceDisabled;
    Timeline? loop;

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

    /// <summary>Back to how it stood before.</summary>
    protected abstract void Rest();

    protected override void OnEnable() => Toggle(Active);

    protected override void OnDisable() => End();

    void Begin()
    {
        if (loop is { IsRunning: true })
            return;
        Rest();
        loop = Timeline.In(Host.Current.Scope).Loop();
        loop.Unscaled = true;
        Build(loop);
    }

    void End()
    {
        if (loop == null)
            return;
        loop.Stop();
        loop = null;
        Rest();
    }
}
