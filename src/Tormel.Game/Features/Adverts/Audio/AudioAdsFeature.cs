namespace Tormel.Game.Features.Adverts.Audio;

/// <summary>Adverts that are only heard.</summary>
sealed class AudioAdsFeature : Feature
{
    public AudioAdsFeature(Contexts contexts) => Add(new PlayAudioAdsSystem(contexts));
}
