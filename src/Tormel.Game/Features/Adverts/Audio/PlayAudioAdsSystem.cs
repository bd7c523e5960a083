namespace Tormel.Game.Features.Adverts.Audio;

/// <summary>Plays an advert whenever one may be heard. Where they are off at the start, they stay off until the next.</summary>
sealed class PlayAudioAdsSystem(Contexts contexts)
    : IInitializeSystem,
        IExecuteSystem,
        ITearDownSystem
{
    AudioAdsService? service;

    public void Initialize()
    {
        if (Configs.AudioAds.AudioAdsEnabled && !AdService.Instance.AdsDisabled)
            service = new AudioAdsService(contexts, new LocalAudioAd());
    }

    public void Execute() => service?.Play();

    public void TearDown()
    {
        service?.Dispose();
        service = null;
    }
}
