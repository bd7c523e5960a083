namespace Tormel.Game.Ui.Attention;

/// <summary>Lets something shrink under the finger and grow back. A quick tap is still seen in full.</summary>
public sealed class OnPressedAnim : Behaviour, IPointerDown, IPointerUp
{
    /// <summary>Its size before the first press, until it has come back to it.</summary>
    Vector3? rest;
    Timeline? motion;
    bool isReleased;

    /// <summary>Seconds of both ways together.</summary>
    public float Duration { get; init; } = 0.3f;
    public float ScaleMultiplier { get; init; } = 0.88f;

    public void OnPointerDown(PointerEvent pointer)
    {
        rest ??= Node.LocalScale;
        isReleased = false;
        var small = rest.Value * new Vector3(ScaleMultiplier, ScaleMultiplier, 1);
        ScaleTo(small)
            .OnComplete(() =>
            {
                if (isReleased)
                    GrowBack();
            });
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        isReleased = true;
        if (motion is not { IsRunning: true })
            GrowBack();
    }

    protected override void OnDisable()
    {
        motion?.Stop();
        if (rest is { } scale)
            Node.LocalScale = scale;
        rest = null;
    }

    void GrowBack()
    {
        if (rest is { } scale)
            ScaleTo(scale).OnComplete(() => rest = null);
    }

    Timeline ScaleTo(Vector3 scale)
    {
        motion?.Stop();
        motion = Timeline.In(Host.Current.Scope);
        motion.Unscaled = true;
        return motion.Then(Tweens.Scale(Node, scale, Duration / 2));
    }
}
