using Tormel.Engine.Sound;
using Tormel.Game.App.Loading;

namespace Tormel.Game.Services.Audio;

/// <summary>Makes the two sources that everybody shares, and begins the music where it can be heard.</summary>
public sealed class InitAudioLoader() : Loader("init_audio_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        var audio = Contexts.sharedInstance.audio;
        audio.SetAppAudioSource(new AudioSource());
        audio.SetGameAudioSource(new AudioSource());
        if (Host.Current.Settings.Sound is SilentSoundOutput)
            return Task.CompletedTask;
        audio.SetMusic(Sounds.Clip(Sound.Music), new AudioSource());
        Sounds.RenderAhead();
        return Task.CompletedTask;
    }
}
