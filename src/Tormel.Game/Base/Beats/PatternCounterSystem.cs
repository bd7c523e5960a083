using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Base.Beats;

/// <summary>Tells the beats of all patterns, each for one frame.</summary>
[SuppressMessage("Systems", "SYSTEM001", Justification = "The game has no music to count yet.")]
public sealed class PatternCounterSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<AudioEntity> counters = contexts.audio.GetGroup(AudioMatcher.PatternCounter);
    readonly List<AudioEntity> buffer = [];

    public void Execute()
    {
        var time = Host.Current.Clock.UnscaledTime;
        foreach (var entity in counters.GetEntities(buffer))
            if (entity.patternCounter.value.CheckBeat(time))
                contexts.audio.isBeatPattern = true;
    }
}
