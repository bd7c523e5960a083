using Tormel.Engine.Sound;

namespace Tormel.Tests.Services.Audio;

/// <summary>A sound card that writes down what it is asked to play.</summary>
sealed class RecordedSound : ISoundOutput
{
    readonly Dictionary<int, (float Volume, float Pitch)> voices = [];

    public List<string> Played { get; } = [];

    /// <summary>Volume and pitch of the clip that was played as the nth, counted from 1.</summary>
    public (float Volume, float Pitch) this[int voice] => voices[voice];

    public int Play(AudioClip clip, float volume, float pitch, bool loop)
    {
        Played.Add(clip.Name);
        voices[Played.Count] = (volume, pitch);
        return Played.Count;
    }

    public void Change(int voice, float volume, float pitch) => voices[voice] = (volume, pitch);

    public void Stop(int voice) => voices.Remove(voice);

    public bool IsPlaying(int voice) => voices.ContainsKey(voice);
}
