using Tormel.Engine.Time;

namespace Tormel.Engine.Motion;

/// <summary>Plays all timelines of a host.</summary>
public sealed class Animator
{
    public void Step(Clock clock, Action<Exception> onError) { }
}
