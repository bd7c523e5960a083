namespace Tormel.Game.Base.Audio;

/// <summary>Sources that have fallen silent wait for their next sound.</summary>
public sealed class PushPooledAudioSourceToPoolSystem(AudioContext audio) : IExecuteSystem
{
    readonly Group<AudioEntity> inUse = audio.GetGroup(AudioMatcher.PooledAudioSource);
    readonly List<AudioEntity> buffer = [];

    public void Execute()
    {
        if (!audio.hasAudioSourcePool)
            return;
        foreach (var entity in inUse.GetEntities(buffer))
        {
            var source = entity.pooledAudioSource.Value;
            if (source.IsPlaying)
                continue;
            audio.audioSourcePool.Value.Push(source);
            entity.Destroy();
        }
    }
}
