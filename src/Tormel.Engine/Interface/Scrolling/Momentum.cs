using Tormel.Engine.Motion;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Scrolling;

/// <summary>Moves a scroll view on after the finger has left it. It sleeps while the view stands still.</summary>
sealed class Momentum : Behaviour
{
    /// <summary>Share of the speed that is left after a second.</summary>
    const float Glide = 0.08f;

    /// <summary>Pixels a second at which it stops.</summary>
    const float Slow = 40;

    readonly ScrollView view;
    float pushed;
    float from;
    float to;
    float seconds;
    float time;
    bool isHeld;

    public float Velocity { get; private set; }

    /// <summary>Where it will come to rest.</summary>
    public float Goal => seconds > 0 ? to : view.Offset;

    public Momentum(ScrollView view)
    {
        this.view = view;
        Enabled = false;
    }

    public void Stop()
    {
        Velocity = seconds = pushed = 0;
        isHeld = true;
        Enabled = false;
    }

    /// <summary>The finger moves it.</summary>
    public void Push(float by)
    {
        seconds = 0;
        isHeld = true;
        pushed += by;
        view.Offset += by;
        Enabled = true;
    }

    public void LetGo()
    {
        isHeld = false;
        Enabled = true;
    }

    public void GlideTo(float offset, float duration)
    {
        isHeld = false;
        Velocity = 0;
        (from, to, seconds, time) = (view.Offset, offset, duration, 0);
        Enabled = duration > 0;
        if (!Enabled)
            view.Offset = offset;
    }

    protected override void OnUpdate()
    {
        var delta = Host.Current.Clock.UnscaledDelta;
        if (delta <= 0)
            return;
        if (isHeld)
        {
            // Averaged, so that the last jitter of the finger doesn't decide.
            Velocity = Velocity * 0.6f + pushed / delta * 0.4f;
            pushed = 0;
        }
        else if (seconds > 0)
            GlideOn(delta);
        else
            RunOut(delta);
    }

    void GlideOn(float delta)
    {
        time += delta;
        var share = Math.Min(1, time / seconds);
        // What is scrolled may have got shorter meanwhile.
        var goal = Math.Clamp(to, 0, view.Range);
        view.Offset = from + (goal - from) * Ease.OutCubic(share);
        if (share < 1)
            return;
        seconds = 0;
        Enabled = false;
    }

    void RunOut(float delta)
    {
        var offset = view.Offset;
        var inside = Math.Clamp(offset, 0, view.Range);
        if (offset != inside)
        {
            GlideTo(inside, 0.3f);
            return;
        }
        if (MathF.Abs(Velocity) < Slow)
        {
            Velocity = 0;
            Enabled = false;
            if (view.Snap != null && view.Snap(offset) is var rest && rest != offset)
                view.ScrollTo(rest, 0.25f);
            return;
        }
        view.Offset = offset + Velocity * delta;
        Velocity *= MathF.Pow(Glide, delta);
    }
}
