using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Base.Beats;

/// <summary>Tells the beats of all counters, each for one frame.</summary>
[SuppressMessage("Systems", "SYSTEM001", Justification = "The game has no music to count yet.")]
public sealed class BeatCounterSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<AudioEntity> counters = contexts.audio.GetGroup(AudioMatcher.BeatCounter);
    readonly List<AudioEntity> buffer = [];

    public void Execute()
    {
        var time = Host.Current.Clock.UnscaledTime;
        foreach (var entity in counters.GetEntities(buffer))
            if (entity.beatCounter.value.CheckBeat(time))
                Raise(entity.beatCounter.value.BeatType);
    }

    void Raise(BeatType type)
    {
        var audio = contexts.audio;
        switch (type)
        {
            case BeatType.OffBeat:
                audio.isOffBeat = true;
                break;
            case BeatType.OnBeat:
                audio.isOnBeat = true;
                break;
            case BeatType.UpBeat:
                audio.isUpBeat = true;
                break;
            case BeatType.DownBeat:
                audio.isDownBeat = true;
                break;
        }
    }
}
