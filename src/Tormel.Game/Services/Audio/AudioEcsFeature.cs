namespace Tormel.Game.Services.Audio;

/// <summary>Plays what was asked for during the frame.</summary>
public sealed class AudioEcsFeature : Feature
{
    public AudioEcsFeature(Contexts contexts) { }
}
