using Tormel.Engine.Sound;

/// <summary>Plays the sounds of the interface.</summary>
[Audio, Unique]
public sealed class AppAudioSourceComponent : IComponent
{
    public AudioSource Value;
}

/// <summary>Plays the sounds of the game.</summary>
[Audio, Unique]
public sealed class GameAudioSourceComponent : IComponent
{
    public AudioSource Value;
}

/// <summary>Sources for sounds that overlap.</summary>
[Audio, Unique]
public sealed class AudioSourcePoolComponent : IComponent
{
    public ObjectPool<AudioSource> Value;
}

/// <summary>Goes back to the pool when its sound ends.</summary>
[Audio]
public sealed class PooledAudioSourceComponent : IComponent
{
    public AudioSource Value;
}

/// <summary>A sound to be played once.</summary>
[Audio]
public sealed class AudioComponent : IComponent
{
    public AudioClip AudioClip;
    public AudioSource AudioSource;
}

[Audio]
public sealed class VolumeComponent : IComponent
{
    public float Value;
}

[Audio]
public sealed class PitchComponent : IComponent
{
    public float Value;
}

[Audio, Unique]
public sealed class MusicComponent : IComponent
{
    public AudioClip AudioClip;
    public AudioSource AudioSource;
}

[Audio, Unique, Event(Any), Event(Any, Removed)]
public sealed class MutedComponent : IComponent;
