namespace Tormel.Game.Base.Ui.Attention;

/// <summary>Lets something shrink under the finger and grow back. A quick tap is still seen in full.</summary>
public sealed class OnPressedAnim : Behaviour, IPointerDown, IPointerUp
{
    /// <summary>Holds its size before the first press, until it has come back to it.</summary>
    RestPose? rest;
    Timeline? motion;
    bool isReleased;

    /// <summary>Seconds of both ways together.</summary>
    public float Duration { get; init; } = 0.3f;
    public float ScaleMultiplier { get; init; } = 0.88f;

    public void OnPointerDown(PointerEvent pointer)
    {
        rest ??= RestPose.Hold(Node, this);
        isReleased = false;
        var small = rest.Scale * new Vector3(ScaleMultiplier, ScaleMultiplier, 1);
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
        if (rest != null)
            Node.LocalScale = rest.Scale;
        ComeToRest();
    }

    void GrowBack()
    {
        if (rest != null)
            ScaleTo(rest.Scale).OnComplete(ComeToRest);
    }

    void ComeToRest()
    {
        rest?.Release(this);
        rest = null;
    }

    Timeline ScaleTo(Vector3 scale)
    {
        motion?.Stop();
        motion = Timeline.In(Host.Current.Scope);
        motion.Unscaled = true;
        return motion.Then(Tweens.Scale(Node, scale, Duration / 2));
    }
}
